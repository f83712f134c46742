/*
 * Prepares what the prompt tests share: an input context manager and a prompter that serves one
 * scope, both made anew before each test. A test first registers templates through Animated or
 * Template, then calls Show, which starts a display command and returns it so that its completion
 * can be watched. Templates have to be registered before the display, since the prompter finds
 * them by the tags of the prompt.
 */
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using zyv.core;
using zyv.core.animation;
using zyv.core.commands;
using zyv.core.input.context;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.ui.prompt;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>One prompter without templates, and a stack of input contexts that outlives it.</summary>
public abstract class PromptTest : ClientTest
{
    protected const float MotionSeconds = 0.2f;

    protected ModalScope Scope { get; } = new() { Name = "Modal", layer = 30 };

    protected GenericPrompter Prompter { get; private set; } = null!;

    protected InputContextManager Contexts { get; private set; } = null!;

    /// <summary>
    /// The blocking context is known by its layer, int.MaxValue, which outranks the 30 of Scope.
    /// </summary>
    protected bool IsInputBlocked => Contexts.ActiveContext.Layer == int.MaxValue;

    /// <summary>Errors and warnings. The first prompt of a host also logs its platform.</summary>
    protected IEnumerable<string> Complaints => Host.Logged.Where(entry => entry.Type != LogType.Log).Select(entry => entry.ToString());

    /// <summary>The names of the prompter's children.</summary>
    protected string Shown => string.Join(' ', Prompter.transform.Children.Select(child => child.Name));

    [SetUp]
    public void MakePrompter()
    {
        Contexts = new SceneObject("Events") { new EventSystem() }.EnterScene().Add<InputContextManager>();
        Prompter = NewPrompter(new GenericPrompter { scopes = [Scope] });
    }

    protected static GenericPrompter NewPrompter(GenericPrompter prompter) =>
        new SceneObject("Prompter", Finder.TAG) { new Canvas(), prompter }.EnterScene().Get<GenericPrompter>()!;

    /// <summary>A template, named by its tag, that fades in and out.</summary>
    protected SceneObject Animated(string tag, params Component[] more)
    {
        var motion = new BoolBlockingAnimation();
        var fades = AnimatorController.ShownAndHidden(new Clip().At(MotionSeconds).Alpha(1), new Clip().At(MotionSeconds).Alpha(0));
        // The one motion is both a component of the template and the OpenAnimation of its prompt
        // animator, so the wait and the fade belong to the same object.
        return Template(tag, [new CanvasGroup(), new Animator { Controller = fades }, motion, new VisibilityPromptAnimator { OpenAnimation = motion }, .. more]);
    }

    protected SceneObject Template(string tag, params Component[] components)
    {
        var top = new PrefabByFlavorMetadata { metadata = new PrefabFlavorsMetaData([tag]) };
        var template = new SceneObject(tag) { top };
        foreach (var component in components)
            template.Add(component);
        // The collection is rebuilt with the earlier entries in front, so that several calls add
        // up instead of replacing each other.
        Prompter.preloadedPrompts = [.. Prompter.preloadedPrompts, top];
        return template;
    }

    protected Command Show(IPrompt prompt, ScopedPromptDisplayData? options = null)
    {
        var display = new DisplayGenericPrompt(Scope, prompt, options);
        // The command runs up to its first wait before this returns, which lets tests read Shown
        // without running a frame.
        CommandUtil.Execute(display);
        return display;
    }
}
