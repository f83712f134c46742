/*
 * Builds the scene that tutorial tests share and offers helpers to send steps and read their
 * effects. MakeTutorial runs before each test and connects the effects, focus layers, prompter and
 * hint components with the cards of the base class. A test then makes steps with Step or Hide and
 * passes them to Send, which runs them in the order given. What is on screen is read afterwards
 * through Dialogs, Dimming and CardsWith.
 */
using localization;
using marro;
using obel.drisk;
using ravirorade.match.hints;
using ravirorade.match.tutorial;
using ravirorade.wyl;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Vesk.attributes;
using Vesk.networking;
using Vesk.tutorialScripts;
using zyv.core;
using zyv.core.input.context;
using zyv.core.prefabs.implementations.byflavor;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The cards a, b and c, a prompter with one plain dialog, the focuses "A" and "B", and a rig that stays until it is told to go.</summary>
public abstract class TutorialTest : EffectTest
{
    protected TutorialEffects Tutorial { get; private set; } = null!;

    protected TutorialFocusManager Focus { get; private set; } = null!;

    /// <summary>The keys of those that are shown.</summary>
    protected static string Dialogs => string.Join(' ', Scenes.FindAll<TutorialPromptBehaviour>().Select(dialog => dialog.description.LocKey));

    /// <summary>
    /// Relies on the order in which MakeTutorial lists the layers: A at index 0, B at index 1.
    /// </summary>
    protected (float A, float B) Dimming => (Focus.Focuses[0].canvas!.Alpha, Focus.Focuses[1].canvas!.Alpha);

    [SetUp]
    public void MakeTutorial()
    {
        var words = new GlxLocalizer();
        var template = new PrefabByFlavorMetadata { metadata = new PrefabFlavorsMetaData([nameof(TutorialPrompt)]) };
        // The template is not entered into the scene itself; the prompter gets it as a preloaded
        // prompt, marked with the name of the prompt type it serves.
        _ = new SceneObject("Dialog") { template, new Label(), words, new TutorialPromptBehaviour { description = words } };

        // One scope object is given to both ModalScopes and the prompter, so a prompt opened in
        // the modal scope finds the prompter that serves it.
        var modal = new ModalScope { Name = "Modal" };
        (Tutorial, Focus) = (new TutorialEffects(), new TutorialFocusManager { Focuses = [Layer("A"), Layer("B")] });
        new SceneObject("Events") { new EventSystem(), new InputContextManager() }.EnterScene();
        new SceneObject("Tutorial", Finder.TAG) { Tutorial, Focus, new ZOVHintManager(), new WylManager(), new ModalScopes { Modal = modal } }.EnterScene();
        new SceneObject("Prompter", Finder.TAG) { new Canvas(), new GenericPrompter { scopes = [modal], preloadedPrompts = [template] } }.EnterScene();
        // CardsWith expects a hinter on each of the three cards and would fail on a card without
        // one.
        foreach (var card in (string[])["a", "b", "c"])
            Card(card).gameObject.Add(new ZOVHinter());
        // The outro lifts the rig over half a second, which fits into the 1.2 seconds that Send
        // lets pass, so a hidden effect is gone when the test looks.
        Flights.Path = Rig(WithOutro(new Clip(), new Clip().On("Path").At(0.5f).Move(0, Lift)), new TransformBlendRootModule { positionEndBlend = 1 });
        Flights.Path.gameObject.Add<HideVFXDrisk>();
        Host.RunFrames(2);

        static TutorialFocusManager.TutorialFocus Layer(string name) => new() { identifier = name, canvas = new SceneObject(name).Add(new CanvasGroup { Alpha = 0 }) };
    }

    /// <summary>
    /// Names the cards that show the hint, in the order a, b, c: "ac" would mean a and c, and an
    /// empty string none.
    /// </summary>
    protected string CardsWith(string hint = "Hinted") => string.Concat("abc".Where(card => Card($"{card}").Get<ZOVHinter>()!.Shows(hint)));

    /// <summary>Starts the command of one message with those steps, and lets a second pass.</summary>
    protected ZOVTutorialEventCommand Send(params TutorialAction[] steps)
    {
        // The steps travel as serialized attributes, so the command works from those and not from
        // the objects the test made.
        var command = Start(new ZOVTutorialEventCommand(new TutorialEvent { tutorialActions = [.. steps.Select(step => step.SerializeAttributes())] }));
        Host.RunSeconds(1.2f);
        return command;
    }

    /// <summary>
    /// Sets only the attributes that are given. A null leaves its attribute out entirely, which
    /// lets tests send steps without a kind, ID or subject.
    /// </summary>
    protected TutorialAction Step(string? kind, int? id = null, string? identifier = null, string? on = null)
    {
        var step = new TutorialAction();
        if (kind is not null)
            step.SetAttribute(CoreAttributes.TutorialScriptType, kind);
        if (id is not null)
            step.SetAttribute(CoreAttributes.TutorialID, id);
        if (identifier is not null)
            step.SetAttribute(CoreAttributes.TutorialVisualHighlight, identifier);
        if (on is not null)
            step.SetAttribute(CoreAttributes.EntityIDAttribute, Mirror[on].EntityID);
        return step;
    }

    protected TutorialAction Hide(int? id) => Step(TutorialConstants.HideTutorialAction, id);
}
