using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Gallery;
using zyv.core.commands;
using zyv.core.input.context;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The gallery of prompts, with its menu open, on the game's own managers and event object.</summary>
public abstract class PromptSceneTest : HeadlessTest
{
    protected static SceneObject? Selected => EventSystem.Current!.Selected;

    protected static InputContext ActiveContext => InputContextManager.Current!.ActiveContext;

    /// <summary>The objects of all prompts, from the lowest to the highest.</summary>
    protected static List<SceneObject> Open =>
    [
        .. Scenes.FindAll<GenericPrompter>().OrderBy(prompter => prompter.GetScopes()[0])
            .SelectMany(prompter => prompter.transform.Children).Select(child => child.gameObject),
    ];

    [SetUp]
    public void OpenGallery()
    {
        OpenScene("prompts", PromptGallery.Build);
        Settle();
    }

    protected static Command Show(IPrompt prompt, ModalScope? scope)
    {
        var display = new DisplayGenericPrompt(scope, prompt);
        CommandUtil.Execute(display);
        return display;
    }

    /// <summary>In the highest prompt that has one of that name.</summary>
    protected static Selectable Control(string name) =>
        Open.SelectMany(prompt => prompt.GetAllBelow<Selectable>()).Last(control => control.Name == name);

    /// <summary>In the highest prompt that has one of that kind.</summary>
    protected static T Control<T>() where T : Selectable => Open.Select(prompt => prompt.GetBelow<T>()).OfType<T>().Last();

    /// <summary>Long enough for one prompt to open or close.</summary>
    protected void Settle() => Host.RunSeconds(0.5f);

    protected void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Host.Press(key);
            Settle();
        }
    }
}
