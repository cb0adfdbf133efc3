#pragma once

#include <cstddef>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class SceneObject;
struct Class;

// Builds object trees from XML files, for templates and scenes. First the whole tree is made, then the fields
// are set, so that any field may refer to any object. Nothing comes up meanwhile: all of it are prototypes.
class TreeReader {
public:
    struct File;
    struct Step;

    TreeReader();
    ~TreeReader();

    // A broken file, or one with another root element, is one message and false.
    bool open(const std::string& file, std::string_view rootElement);
    // A template's tree: `object` and what the file has below it.
    void makeTree(SceneObject& object);
    // A scene's next top element, below `top`. False when there is none left.
    bool makeNext(SceneObject& top);
    size_t topCount() const;

    // Sets the fields of the next component; false when all are done.
    bool fillNext();
    size_t leftToFill() const;

private:
    friend class TreeMaker;
    std::shared_ptr<File> file_;
    std::vector<Step> steps_;
    std::unique_ptr<TreeReader> base_; // of a scene that begins as another one, until that is made
    std::vector<SceneObject*> inherited_;
    size_t nextTop_ = 0, nextStep_ = 0, objects_ = 0;
};

// A record in a file of its own, written like a component in a template; the root element is its class. False
// when there is none. Mistakes in it are lines in the log.
bool readRecordFile(const std::string& file, const Class& type, void* record);

// A template's tree. While files are read its fields may still be unset: that serves references between
// templates; resources::loadTemplate is for everybody else.
SceneObject* findTemplate(std::string_view path);
// Sets what is still unset in templates.
void finishTemplates();
void forgetTemplates();
// The paths of those from the content folder.
std::vector<std::string> templatesRead();

}
