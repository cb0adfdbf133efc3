#!/usr/bin/env python3
"""Chooses which source files the quick build compiles as one: join_sources.py FOLDER, prints them for CMake.

Two files stay apart when one mentions, or its headers declare, a name that the other keeps to itself (static, or in an
unnamed namespace)."""
import re
import sys
from collections import Counter
from functools import cache
from pathlib import Path

MOST_LINES = 3000
NOISE = re.compile(r'//[^\n]*|/\*.*?\*/|R"\(.*?\)"|"(?:\\.|[^"\\\n])*"|\'(?:\\.|[^\'\\\n])\'|^#(?:[^\n]*\\\n)*[^\n]*', re.S | re.M)
MENTIONED = re.compile(r"(?<![\w.])(?<!->)(?<!::)[A-Za-z_]\w*")

ROOT = Path(sys.argv[1])
KEYWORDS = set("const engine false int int32_t namespace nullptr struct true void".split())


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


def names(text, is_own):
    """What a source keeps to itself, or what a header declares."""
    for is_hidden, head in declarations(text):
        if is_own and not is_hidden and not re.match(r"(template\s*<[^\n]*>\s*)?(static|const|constexpr|using)\b", head):
            continue
        if re.match(r"using (namespace )?[\w:]+$|namespace\b", head):
            continue
        type_name = re.match(r"(?:template\s*<.*?>\s*)?(?:struct|class|enum class|enum|union|using)\s+(\w+)", head)
        function = re.match(r"[^=(]*?([\w:]+)\s*\(", head)
        if type_name:
            yield type_name[1]
        elif function:
            if re.search("[a-z]", function[1]):  # no macro
                yield function[1]
        else:  # variables
            yield from re.findall(r"(\w+)\s*(?:\[[^\]]*\]\s*)*(?==|,|$)", head)


@cache
def included(path, folder=""):
    """What the headers of a file declare, with those that they include; only those of a folder."""
    result = set()
    for header in re.findall(r'^#include "(.*?)"', path.read_text(), re.M):
        if header.startswith(folder) and (ROOT / header).exists():
            result |= included(ROOT / header, folder) | declared(ROOT / header)
    return result


@cache
def declared(header):
    return set(names(NOISE.sub(" ", header.read_text()), False))


class Source:
    def __init__(self, path):
        self.path = path
        text = path.read_text()
        self.lines = text.count("\n")
        self.spaces = set(re.findall(r"^using namespace [\w:]+", text, re.M))
        text = NOISE.sub(" ", text)
        self.own = set(names(text, True)) - KEYWORDS
        self.mentioned = set(MENTIONED.findall(text)) - {"game"} | self.own  # the namespace
        is_test = path.relative_to(ROOT).parts[0] == "tests"  # without a namespace, as their headers
        self.included = included(path, "tests/" if is_test else "")

    def fits(self, other):
        return self.spaces == other.spaces and not self.disturbs(other) and not other.disturbs(self)

    def disturbs(self, other):
        return (not self.own.isdisjoint(other.mentioned)
                or any(name in other.included and name not in self.included for name in self.own))


def target_of(path):
    """As in CMakeLists.txt: what becomes one program or library."""
    if path.parts[0] == "tests":
        return path if path.parts[1] in ("main.cpp", "bench") else path.parts[1] == "engine"
    return path.parent if path.parts[0] == "tools" else path.parts[0]


def joined(sources):
    """Groups of files that fit, neighbours together; those with the commonest names choose first."""
    uses = Counter(name for source in sources for name in source.mentioned)
    groups = []
    for source in sorted(sources, key=lambda source: -max([uses[name] for name in source.own], default=0) // 50):
        for group in groups:
            if (sum(s.lines for s in group) + source.lines <= MOST_LINES
                    and all(source.fits(other) for other in group)):
                group.append(source)
                break
        else:
            groups.append([source])
    return groups


def main():
    units = {}
    for folder in ("engine", "game", "platform", "tests", "tools"):
        for path in sorted((ROOT / folder).rglob("*.cpp")):
            units.setdefault(target_of(path.relative_to(ROOT)), []).append(Source(path))
    groups = [group for sources in units.values() for group in joined(sources)]
    for number, group in enumerate(groups):
        files = " ".join(f'"{source.path}"' for source in group)
        print(f"set_source_files_properties({files} PROPERTIES UNITY_GROUP {number})")


if __name__ == "__main__":
    main()
