using Stage;
using Stage.UI;
using Tricks.Look;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>Where players type. Each has a <see cref="FieldError"/>, whose line needs 28 of room below the field.</summary>
internal static class Fields
{
    // No address is longer, and hardly any password.
    private const int LongestEntry = 254;

    private static readonly Colour Typing = Palette.Hex(0x2f7f8c);
    private static readonly PanelLook Box = Inked(Paper, 10, 2);
    private static readonly PanelLook BoxDisabled = Inked(Palette.Hex(0xefe4cb), 10, 2);
    private static readonly PanelLook BoxWrong = Lined(Paper, 10, Line(Palette.Danger, 2.6f));
    private static readonly PanelLook Full = PanelLook.Plain(Palette.Danger, Round);
    private static readonly PanelLook Ring = Lined(null, 10, new Edge(5, Typing, Inset: -5));
    private static readonly PanelLook RingHovered = Lined(null, 10, new Edge(5, Typing.At(0.25f), Inset: -5));

    /// <param name="hint">Stands in the field while it is empty.</param>
    /// <param name="control">Without one, a new one.</param>
    /// <param name="longest">In characters, unless the control itself wants fewer.</param>
    public static SceneObject OneLine(string hint, TextField? control = null, int longest = LongestEntry)
    {
        control ??= new TextField();
        control.MaxLength = Math.Min(control.MaxLength, longest);
        return Build(hint, control, Alignment.Left, new Border(14, 0)).Sized(300, 44);
    }

    /// <summary>Shows dots, until the player presses its eye.</summary>
    /// <param name="hint">Stands in the field while it is empty.</param>
    /// <param name="control">Without one, a new one.</param>
    /// <param name="hasEye">Not where the game fills in a password, which the eye would show to anybody.</param>
    public static SceneObject Secret(string hint, TextField? control = null, bool hasEye = true)
    {
        control ??= new TextField();
        (control.IsMasked, control.MaxLength) = (true, Math.Min(control.MaxLength, LongestEntry));
        return (hasEye
            ? Build(hint, control, Alignment.Left, new Border(14, 0, 46, 0), Eye(control))
            : Build(hint, control, Alignment.Left, new Border(14, 0))).Sized(300, 44);
    }

    public static SceneObject SeveralLines(string hint, TextField? control = null)
    {
        control ??= new TextField();
        if (control.Lines == FieldLines.One)
            control.Lines = FieldLines.Several;
        return Build(hint, control, Alignment.TopLeft, new Border(14, 10)).Sized(300, 114);
    }

    private static SceneObject Build(string hint, TextField field, Alignment alignment, Border margins, params SceneObject[] extras)
    {
        var skin = new Skin();
        field.Label = new Label("", Letters.Body, alignment) { Margins = margins, BlocksRays = false };
        field.Placeholder = new Label(hint, Letters.Body.In(Hint), alignment)
        {
            Margins = margins,
            Wraps = field.Lines != FieldLines.One,
            Truncates = true,
            BlocksRays = false,
        };
        (field.CaretColour, field.SelectionColour) = (Typing, Typing.At(0.28f));
        var full = FullSign();
        field.onFull.Call(full, static full => full.IsActive = true);
        field.onChanged.Call(full, static (full, _) => full.IsActive = false);

        var sign = Parts.Icon("alert", Palette.Danger);
        var message = Texts.Fitted("", Letters.Text(14.5f, FontWeight.Medium).In(Palette.Danger), Alignment.Left);
        skin.Shows(Mood.Wrong, sign);
        var box = new SceneObject("Box")
        {
            skin.Coat(Mood.Hovered, RingHovered), skin.Coat(Mood.Selected, Ring),
            skin.Coats(Box, (Mood.Disabled, BoxDisabled), (Mood.Wrong, BoxWrong)),
        };
        return Parts.SilentControl("Field", field, skin,
                [box, new SceneObject("Words") { field.Label }, new SceneObject("Hint") { field.Placeholder }, .. extras])
            .With(new FieldError { Label = message })
            .With(
                new SceneObject("Error")
                {
                    Place.AlongBottom(22, y: -29),
                    new SceneObject("Sign") { Place.Left(2, 0, 17, 17), sign },
                    new SceneObject("Message") { Place.Fill(25, 0, 0, 0), message },
                },
                full);
    }

    /// <summary>Lies on the field's lower edge, where no layout needs to leave room for it, until the text changes.</summary>
    private static SceneObject FullSign() => new SceneObject("Full", active: false)
    {
        Place.BottomRight(12, -11, 0, 22).WithPivot(1, 0), Parts.Coat(Full), new ContentFitter { Width = Fit.Preferred },
        new Label("field.full", Letters.Text(13, FontWeight.SemiBold).In(Palette.Porcelain), Alignment.Centre) { Wraps = false, Margins = new Border(12, 0), BlocksRays = false },
    }.Localized();

    private static SceneObject Eye(TextField field)
    {
        var eye = new SecretEye { Field = field, Icon = Parts.Icon("show-password", Palette.QuietInk) };
        return new SceneObject("Eye")
        {
            Place.AlongRight(44), new HitArea(), eye, new InnerButton().Calls(eye, static eye => eye.Blink()),
            new Skin().Tints(Mood.Hovered, eye.Icon, Typing), Parts.Sounds(),
            new SceneObject("Icon") { Place.Centre(24, 24), eye.Icon },
        };
    }

    private sealed class SecretEye : Component, IOnDeactivated
    {
        [Authored]
        public TextField Field { get; init; } = null!;

        [Authored]
        public Image Icon { get; init; } = null!;

        public void Blink() => Mask(!Field.IsMasked);

        // Whoever opens the screen next must not find the password readable.
        public void OnDeactivated() => Mask(true);

        private void Mask(bool isMasked) => (Field.IsMasked, Icon.Sprite) = (isMasked, Art.Icon(isMasked ? "show-password" : "hide-password"));
    }
}

/// <summary>Turns its field red and says below it what is wrong.</summary>
internal sealed class FieldError : Component
{
    [Authored]
    public Label Label { get; init; } = null!;

    /// <summary>Empty while all is well.</summary>
    public string Message
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Get<Skin>()!.Insist(Mood.Wrong, Label.Text != "");
        }
    }
}
