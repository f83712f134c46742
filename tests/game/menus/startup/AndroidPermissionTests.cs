/*
 * Starts the whole game against a fake Android device and checks when the storage question appears
 * and what each answer leads to. Pretend makes a fresh PretendedAndroid and a start hook, which
 * hands that device to the game and puts both dialogs into the scene. The tests set the device,
 * start the game, press buttons through Answer and read device.Asked, the record of what was
 * requested from the system.
 */
using marro;
using ravirorade.menus;
using ravirorade.menus.prompts;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Prompts;
using Tricks.Skins;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;

namespace Tests;

/// <summary>The game's start on a pretended Android device, with the two dialogs that such a build needs in its first scene.</summary>
public sealed class AndroidPermissionTests : WholeGameTest
{
    private const string Query = "Would you like to allow it?";
    private const string Reminder = "Shall I ask again next time?";
    private const string Warning = "may not be kept";

    private PretendedAndroid device = null!;

    [SetUp]
    public void Pretend()
    {
        device = new PretendedAndroid();
        // The hook reads the device field only when it runs, so a test may still change IsGranted
        // or Flags before it starts the game.
        BeforeEachStart = _ =>
        {
            ZYVApplication.Android = device;
            new SceneObject("Dialogs", Finder.TAG) { Design.Canvas(sortingOrder: 1), new CanvasRayCaster(), new UpdateManager(), Question(), LastWord() }
                .EnterScene().SurviveSceneChanges();
        };
    }

    /// <summary>
    /// Either reason is enough alone: the first case has the permission along with the external
    /// flag, the second lacks the permission but has another flag value.
    /// </summary>
    [TestCase(true, PromptForAndroidExternalPermissions.FLAG_EXTERNAL_STORAGE)]
    [TestCase(false, 0x20000)]
    public void Nobody_is_asked_who_has_allowed_it_or_keeps_the_game_in_the_device(bool isGranted, int flags)
    {
        (device.IsGranted, device.Flags) = (isGranted, flags);
        Start();
        Assert.That(device.Asked, Is.Empty);
        // The preference must still be on, which shows that the silence came from the device's
        // state and not from a question answered earlier.
        Assert.That(Prefs.PromptForAndroidPermissions.Get().Get());
    }

    [Test]
    public void Yes_lets_the_system_ask_and_the_start_goes_on()
    {
        Launch();
        Answer(Query, "Yes");
        // The fake only records the request and grants nothing, so reaching this prompt shows that
        // the start doesn't depend on the permission being given.
        Await<LandingPrompt>();
        Assert.That(device.Asked, Is.EqualTo(["android.permission.WRITE_EXTERNAL_STORAGE"]));
    }

    [Test]
    public void Who_skips_it_is_asked_again_at_the_next_start_until_they_want_no_more_of_it()
    {
        Launch();
        Answer(Query, "Not now");
        Answer(Reminder, "Yes");
        Await<LandingPrompt>();

        Game.Restart();
        Answer(Query, "Not now");
        Answer(Reminder, "No");
        Answer(Warning, "OK");
        Await<LandingPrompt>();

        // Two starts have asked by now. This third one must get by without an answer, and "Not
        // now" must never have reached the system.
        Restart();
        Assert.That(device.Asked, Is.Empty);
    }

    private void Answer(string message, string button)
    {
        // Waiting for the words first matters because the questions follow one another and share
        // button names: "Yes" answers Query in one test and Reminder in another.
        Game.RunUntil(() => Words.Exists(words => words.Contains(message)));
        Press(button);
    }

    private static SceneObject Question()
    {
        var question = new ConfirmOrCancelDialog();
        var yes = new Button().Calls(question, static question => question.Event_Confirm());
        var no = new Button().Calls(question, static question => question.Event_Cancel());
        // The out arguments tie the dialog's own fields to the new texts. Both buttons start with
        // empty labels, so "Yes", "No" and "Not now" have to be written there by the game before
        // Press can find them.
        return Dialog(question, PromptWords.Box(out _, out question.message,
            Buttons.Plain("", no).Its(out question.cancelButtonLabel), Buttons.Brass("", yes).Its(out question.confirmButtonLabel)));
    }

    private static SceneObject LastWord()
    {
        var message = new OkDialog();
        var ok = new Button().Calls(message, static message => message.Ok());
        return Dialog(message, PromptWords.Box(out message.title, out message.message, Buttons.Brass("OK", ok))).With(new PermissionConfirmationDialogFinder());
    }

    private static SceneObject Dialog(DialogRenderer dialog, SceneObject box)
    {
        // Only the inner frame starts inactive. The outer object with the dialog component stays
        // active, and the dialog holds the frame's animator.
        var frame = Frames.Panel(box);
        (dialog.animator, frame.IsActive) = (frame.Get<Animator>()!, false);
        return new SceneObject("Dialog", Finder.TAG) { Place.Fill(), dialog, frame };
    }

    private sealed class PretendedAndroid : IAndroidSystem
    {
        public bool IsGranted { get; set; }

        /// <summary>
        /// With IsGranted false by default, this is the state in which the question is due.
        /// </summary>
        public int Flags { get; set; } = PromptForAndroidExternalPermissions.FLAG_EXTERNAL_STORAGE;

        public List<string> Asked { get; } = [];

        /// <summary>
        /// Implemented explicitly because the settable property already has this name. The answer
        /// is the same whichever permission is named.
        /// </summary>
        bool IAndroidSystem.IsGranted(string permission) => IsGranted;

        public void AskFor(string permission) => Asked.Add(permission);

        public int FlagsOf(string packageName) => Flags;
    }
}
