using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Table;
using Vesk.utils.localization;

namespace Tricks.Matches;

/// <summary>What the hand-over shows: medallion and name of the next player, or both, the button, and the backs of the hand that waits.</summary>
internal sealed class ShutterLook : Component
{
    private const float FanRadius = 1500;
    private const float DegreesPerCard = 1.75f;
    private const int MostCards = 14;
    private const float MedallionSize = 277;

    /// <summary>Of each medallion, while both are shown.</summary>
    private const float SmallScale = 0.8f;

    [Authored] private Image[] medallions = [];
    [Authored] private Label title = null!;
    [Authored] private Label note = null!;
    [Authored] private Button confirmation = new();
    [Authored] private Label confirmationWords = null!;
    [Authored] private RectangleTransform fan = Place.Centre(0, 0, y: FanRadius + 5).AnchoredAt(0.5f, 0);
    [Authored] private Meanwhile meanwhile = null!;

    public Meanwhile Meanwhile => meanwhile;

    public Label Title => title;

    public Button Confirmation => confirmation;

    public static SceneObject Build()
    {
        var look = new ShutterLook { medallions = [new() { BlocksRays = false }, new() { BlocksRays = false }] };
        var screen = new SceneObject("Screen")
        {
            Place.Fill(), look, Room.Shutter([.. look.medallions.Select(static image => new SceneObject("Medallion") { Place.Centre(MedallionSize, MedallionSize), image })]),
            new SceneObject("Hand") { look.fan, Enumerable.Range(0, MostCards).Select(static _ => CardBack()) },
            Room.Frame(
                Texts.Ribbon("").At(Place.Top(0, 474, 0, 76)).Its(out look.title),
                Buttons.Brass("", look.confirmation).Named("Confirm").At(Place.Top(0, 568, 300, 58)).Its(out look.confirmationWords),
                Texts.Line("", Letters.Body.In(Palette.Porcelain), Alignment.Centre).At(Place.Top(0, 642, 1100, 28)).Its(out look.note),
                Meanwhile.Build().Its(out look.meanwhile)),
        };
        look.confirmationWords.FontSize = 24;
        look.title.IsRaw = look.confirmationWords.IsRaw = look.note.IsRaw = true;
        return screen;
    }

    /// <param name="seat">Of the player who is to take the device.</param>
    /// <param name="player">That player's name.</param>
    /// <param name="other">The name of the one who must not look.</param>
    /// <param name="cards">In the hand that waits.</param>
    public void Show(int seat, string player, string other, int cards)
    {
        ShowMedallions(seat);
        title.Text = L.LT("handover.title", player);
        confirmationWords.Text = L.LT("handover.confirm", player);
        note.Text = L.LT("handover.lookaway", other, player);
        ShowBacks(cards);
    }

    /// <summary>Before the last trick, when no hand will be uncovered.</summary>
    public void ShowForBoth()
    {
        ShowMedallions(0, 1);
        (title.Text, confirmationWords.Text, note.Text) = (L.LT("handover.both.title"), L.LT("handover.both.confirm"), L.LT("handover.both.note"));
        ShowBacks(0);
    }

    private void ShowMedallions(params ReadOnlySpan<int> seats)
    {
        var scale = seats.Length == 1 ? 1 : SmallScale;
        for (var index = 0; index < medallions.Length; index++)
        {
            var medallion = medallions[index];
            medallion.gameObject.IsActive = index < seats.Length;
            if (index >= seats.Length)
                continue;
            medallion.Sprite = PlayerFigures.Medallion(seats[index]);
            medallion.Rectangle.AnchoredPosition = new Vector2((index - (seats.Length - 1) / 2f) * MedallionSize * scale, 0);
            medallion.transform.LocalScale = Vector3.One * scale;
        }
    }

    private void ShowBacks(int cards)
    {
        var shown = Math.Min(cards, MostCards);
        foreach (var (place, card) in fan.Children.Index())
        {
            card.gameObject.IsActive = place < shown;
            card.LocalRotation = Quaternion.FromEuler(0, 0, ((shown - 1) / 2f - place) * DegreesPerCard);
        }
    }

    /// <summary>On an arm that turns round the fan's middle, far below the window.</summary>
    private static SceneObject CardBack() => new("Arm")
    {
        Place.Centre(0, 0),
        new SceneObject("Back") { Place.Centre(125, 175, y: -FanRadius), new Image(CardPictures.Back) { BlocksRays = false } },
    };
}
