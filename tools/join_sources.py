#!/usr/bin/env python3
"""Chooses which source files the quick build compiles as one: join_sources.py FOLDER, prints them for CMake.

Two files stay apart when one mentions a name that the other keeps to itself (static, or in an unnamed namespace)."""
import re
import sys
from pathlib import Path

MOST_LINES, MOST_FILES = 2500, 12
NOISE = re.compile(r'//[^\n]*|/\*.*?\*/|R"\(.*?\)"|"(?:\\.|[^"\\\n])*"|\'(?:\\.|[^\'\\\n])\'|^#(?:[^\n]*\\\n)*[^\n]*', re.S | re.M)
MENTIONED = re.compile(r"(?<![\w.])(?<!->)(?<!::)[A-Za-z_]\w*")


KEYWORDS = set("const false int namespace nullptr struct true void".split())


def declarations(text):
    """What stands in namespaces, without bodies: (whether the namespace has no name, declaration)."""
    scopes, words = [], ""
    for part in re.split(r"([{};])", text):
        if part not in ("{", "}", ";"):
            words += part
            continue
        head, words = words.split("\n\n")[-1].strip(), ""  # what stands above is a macro without semicolon
        if "body" not in scopes and head and not re.match(r"(inline )?namespace\b", head):
            yield "hidden" in scopes, head
        if part == "}" and scopes:
            scopes.pop()
        if part == "{":
            is_space = "body" not in scopes and re.match(r"(inline )?namespace\b", head)
            scopes.append(("hidden" if head == "namespace" else "open") if is_space else "body")


def own_names(text):
    for is_hidden, head in declarations(text):
        if not is_hidden and not re.match(r"(template\s*<[^\n]*>\s*)?(static|const|constexpr|using)\b", head):
            continue
        if re.match(r"using (namespace )?[\w:]+$|namespace\b", head):
            continue
        type_name = re.match(r"(?:template\s*<.*?>\s*)?(?:struct|class|enum class|enum|union|using)\s+(\w+)", head)
        function = re.match(r"[^=(]*?([\w:]+)\s*\(", head)
        if type_name:
            yield type_name[1]
        elif function:
            yield function[1]
        else:  # variables
            yield from re.findall(r"(\w+)\s*(?:\[[^\]]*\]\s*)*(?==|,|$)", head)


class Source:
    def __init__(self, path):
        self.path = path
        text = path.read_text()
        self.lines = text.count("\n")
        self.spaces = set(re.findall(r"^using namespace [\w:]+", text, re.M))
        text = NOISE.sub(" ", text)
        self.own = {name for name in own_names(text) if re.search("^[a-z]|^[A-Z].*[a-z]", name)} - KEYWORDS
        self.mentioned = set(MENTIONED.findall(text))

    def fits(self, other):
        return (self.spaces == other.spaces and not self.own & other.mentioned and not other.own & self.mentioned)


def target_of(path):
    """As in CMakeLists.txt: folders that become one program or library."""
    return path.parent if path.parts[0] == "tests" else Path(*path.parts[:2 if path.parts[0] == "game" else 1])


def main():
    root = Path(sys.argv[1])
    units = {}
    for folder in ("engine", "game", "platform", "tests"):
        for path in sorted((root / folder).rglob("*.cpp")):
            source = Source(path)
            groups = units.setdefault(target_of(path.relative_to(root)), [])
            for group in groups:
                if (len(group) < MOST_FILES and sum(s.lines for s in group) + source.lines <= MOST_LINES
                        and all(source.fits(other) for other in group)):
                    group.append(source)
                    break
            else:
                groups.append([source])
    for groups in units.values():
        for number, group in enumerate(groups):
            files = " ".join(f'"{source.path}"' for source in group)
            print(f"set_source_files_properties({files} PROPERTIES UNITY_GROUP {number})")


if __name__ == "__main__":
    main()
