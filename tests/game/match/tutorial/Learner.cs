/*
 * Plays the tutorial through one input device, guided by what the table shows. GoOnUntil repeats
 * Step, which waits until something is asked and then does one thing: read a text, press a button,
 * look at a card, confirm the summary or play a card. The last dialog read is remembered, and that
 * is how a new text is told from one still on the screen. Tests hook into OnReading to examine the
 * table at each stop.
 */
using ravirorade.match.tutorial;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using tricks.match;
using Tricks.Matches;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.data;

namespace Tests;

/// <summary>Somebody who takes the tutorial by one device, and knows only what the table shows: reads, looks, and plays the card pointed at.</summary>
public sealed class Learner(HeadlessGame game, Means means)
{
    public const string LastQuestion = "tutorial1.round1end.3";

    private readonly InputPlayer hands = new(game, means);
    private TutorialPrompt? lastRead;

    /// <summary>The keys of the narrator's texts, as they came.</summary>
    public List<string> Read { get; } = [];

    /// <summary>Called with the key of each text, once all has come to rest.</summary>
    public Action<string>? OnReading { get; set; }

    public static IEnumerable<SpriteRenderer> Pointers => Scenes.FindAll<SpriteRenderer>().Where(picture => picture.Name == "Pointer");

    private HeadlessHost Host => game.Host;

    private TutorialPrompt? Dialog => game.Prompts.OfType<TutorialPrompt>().FirstOrDefault(dialog => dialog.TheySeenMe);

    /// <summary>
    /// Null both when no dialog is seen and when the one on the screen has been read.
    /// </summary>
    private TutorialPrompt? UnreadDialog => Dialog == lastRead ? null : Dialog;

    private bool IsSummedUp => game.Prompts.OfType<EndOfRoundPrompt>().Any();

    /// <summary>
    /// Null until one of the two buttons can be used, so Step does not press one that is still
    /// coming in.
    /// </summary>
    private Button? WayOn => Dialog is null ? null : ButtonOf("lesson.next") ?? ButtonOf("lesson.playon");

    private static bool IsAskedToLook => Finder.FindOrThrow<TutorialEffects>().IsCallToActionRunning("WylEntity");

    /// <summary>Stops with that text on the screen.</summary>
    public void GoOnUntil(string key)
    {
        // Returns at once if that text was the last one read. Otherwise a key that never comes
        // keeps this stepping until a step fails.
        while (Read.LastOrDefault() != key)
            Step();
    }

    /// <summary>Reads the next text, or does the next thing that is asked.</summary>
    public void Step()
    {
        // Several of these can hold at once, so the order below matters: a new text is read before
        // its button is pressed, and a card is chosen when nothing else is asked.
        game.RunUntil(() => UnreadDialog is not null || WayOn is not null || IsAskedToLook || IsSummedUp || game.Choice is not null);

        if (UnreadDialog is { } dialog)
            Note(dialog);
        else if (WayOn is { } button)
            Press(button);
        else if (IsAskedToLook)
            LookAt(Scenes.FindAll<CardView>().Single(card => card.Hints.IsPointedAt).EntityId()!);
        else if (IsSummedUp)
            hands.ConfirmSummary();
        else
            Choose();
    }

    public static Button? ButtonOf(string key) =>
        Scenes.Find<Narrator>()?.gameObject.GetAllBelow<Button>().FirstOrDefault(button => button.Name == key && button.IsUsable);

    public void Press(Button button)
    {
        hands.Activate(button);
        // Waits for the button to go, or the next step could find it and press it again.
        game.RunUntil(() => !button.IsLive());
    }

    private void Note(TutorialPrompt dialog)
    {
        // From here on the dialog counts as read, so the next step turns to what it asks for.
        lastRead = dialog;
        Read.Add(dialog.PromptData.GetOne<BasicDescription>().DescriptionKey);
        Host.RunFrames(Host.SkipsAnimations ? 12 : 45);
        OnReading?.Invoke(Read[^1]);
    }

    /// <summary>
    /// Opens the large view of a card, reports it as "large view" and closes it again. The narrator
    /// has to wait while it is open and go on once it is closed, and both are checked here.
    /// </summary>
    private void LookAt(EntityID card)
    {
        var control = InputPlayer.ControlOf(card);
        var (byMouse, byFinger) = (means is Means.Clicks or Means.Drags, means is Means.Taps or Means.FingerDrags);
        if (byMouse)
        {
            Host.MoveMouse(control);
        }
        else if (byFinger)
        {
            Host.PutFinger(control);
        }
        else
        {
            hands.Focus(control);
            Inspect();
        }
        game.RunUntil(() => control.Get<BaseWyl>()!.WylActive);
        Host.RunFrames(20);
        if (Dialog != lastRead)
            throw new InvalidOperationException("The narrator went on while the card was being read.");
        OnReading?.Invoke("large view");

        // Each device undoes its own gesture: the mouse moves off the card, the finger is lifted,
        // and the key or button is pressed a second time.
        if (byMouse)
            Host.MoveMouse(Vector2.One);
        else if (byFinger)
            Host.LiftFinger(control);
        else
            Inspect();
        game.RunUntil(() => Dialog != lastRead);

        void Inspect()
        {
            if (means == Means.Keys)
                Host.Press(Key.V);
            else
                Host.Press(GamepadButton.North);
        }
    }

    private void Choose()
    {
        hands.RunToChoice();
        Host.RunFrames(3);
        var cards = game.Choice!.AvailableSelections;
        // The pointer hangs two levels below what it points at, so its grandparent's X is compared
        // with that of each card on offer. With cards at 1, 3 and 5 and a pointer at 3.1, the
        // second is played. Without a pointer the first card is taken, and more than one pointer
        // throws.
        hands.Answer(Pointers.SingleOrDefault() is { } pointer
            ? cards.MinBy(card => MathF.Abs(InputPlayer.ControlOf(card).transform.Position.X - pointer.transform.Parent!.Parent!.Position.X))
            : cards[0]);
    }
}
