using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using zyv.core.commands;

namespace Tricks.Menus;

/// <summary>Where players sign in and register: a key in a great lock, and beside it a panel with the form.</summary>
internal static class SignInRoom
{
    public const float Left = 44;
    public const float Width = 460;

    /// <summary>From a field's caption to the next one's; the last part is for what is wrong.</summary>
    public const float FieldStep = 112;

    /// <param name="keyTurns">While the player waits for the answer.</param>
    public static SceneObject Build(string titleKey, Button back, SceneObject panel, bool keyTurns = false)
    {
        var theLock = Room.Lock();
        if (keyTurns)
            theLock.Add(new Animator { Controller = Motions.KeyTurning });
        panel.GetBelow<TextField>()!.LeadsUpTo(back);
        var watcher = Figures.Standing("KeysQuorl", 592, Room.LowRail, 0.66f, isMirrored: true);
        return new SceneObject("Sign-in")
        {
            Place.Fill(), Room.Beside(theLock, Room.LowRail, watcher), Room.Frame(Room.Title(titleKey, back).Localized(), panel),
        };
    }

    /// <summary>For the template's root: the room stands until the player has gone all the way.</summary>
    public static LongerWay StandsMeanwhile() => new WayThroughForms();

    public static SceneObject Panel(string headingKey, string reasonKey) => new("Panel")
    {
        Room.PanelPlace(), new Panel(Surfaces.Panel), Heading(headingKey, reasonKey),
    };

    public static SceneObject[] Heading(string headingKey, string reasonKey) =>
    [
        Texts.Line(headingKey, Letters.Display(34)).Localized().At(Place.TopLeft(Left, 32, Width, 48)),
        Texts.Line(reasonKey, Letters.Body.In(Palette.QuietInk)).Localized().At(Place.TopLeft(Left, 76, Width + 8, 28)),
    ];

    /// <param name="y">Of its caption's top.</param>
    /// <param name="field">One of the <see cref="Fields"/>.</param>
    public static SceneObject Captioned(string captionKey, float y, SceneObject field) => new SceneObject(captionKey)
    {
        Place.TopLeft(Left, y, Width, 76),
        Texts.Line(captionKey, Letters.Label).At(Place.AlongTop(26)),
        field.Sized(Width, 46).At(0, 30),
    }.Localized();

    private sealed class WayThroughForms : LongerWay
    {
        public override bool GoesOn =>
            prompt is not LoginPrompt { Result.Answer: LoginPromptResult.Cancel }
            && CommandRegistry.GetRunningCommands().Any(static command => command is RunLoginPromptFlow or LoginIfNeeded { MayAskAgain: true });
    }
}
