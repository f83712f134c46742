using Stage;
using Stage.Animation;
using Tricks.Look;
using Tricks.Motion;

namespace Tricks.Table;

/// <summary>
/// A card in the world, in all that it can tell the player. Its own object belongs to whoever lays it out: only the picture below
/// it rises and straightens, so that a card never slips from under the pointer that lifts it.
/// </summary>
internal sealed class CardLook : Component
{
    private const float PlayableLift = 8;
    private const float HoveredLift = 24;

    private static readonly PanelLook PlayableHalo = CardRenderer.HaloOf(Palette.BrassLight);
    private static readonly PanelLook HoveredHalo = CardRenderer.HaloOf(Palette.BrassLight, width: 1.56f);
    private static readonly PanelLook FocusHalo = CardRenderer.HaloOf(Colour.White, width: 2.6f);
    private static readonly PanelLook ChosenHalo = CardRenderer.HaloOf(Palette.Opponent, width: 1.3f);

    [Authored] private CardRenderer picture = null!;
    [Authored] private BoxCollider box = null!;
    private Tween? rising;
    private Tween? turning;
    private Tween? wiping;

    /// <summary>Of a card in the player's hand. All others are scaled.</summary>
    public static Vector2 Size => new(145, 203);

    /// <summary>Holds the face, and the place among all that is drawn.</summary>
    public CardRenderer Picture => picture;

    /// <summary>The face that it shows; none while that is its back.</summary>
    public Sprite? Face => picture.IsCovered ? null : picture.Picture;

    /// <summary>It shows its back at once, whatever its face is, and the pointer doesn't find it.</summary>
    public bool IsCovered
    {
        get => !box.enabled;
        set
        {
            if (value == IsCovered && value == picture.IsCovered)
                return;
            turning?.Stop();
            wiping?.Stop();
            (picture.IsCovered, picture.Guise, box.enabled, picture.transform.LocalScale) = (value, null, !value, Vector3.One);
        }
    }

    public CardState State { get; set => Change(ref field, value); }

    public bool IsHovered { get; set => Change(ref field, value); }

    /// <summary>The keys or the gamepad are on it.</summary>
    public bool HasFocus { get; set => Change(ref field, value); }

    /// <summary>It has a place of its own on the table, and doesn't rise out of that.</summary>
    public bool LiesFlat { get; set => Change(ref field, value); }

    private bool IsLookedAt => IsHovered || HasFocus;

    public static SceneObject Build(Sprite? face = null, int sortingOrder = TableLayers.Cards)
    {
        var look = new CardLook
        {
            picture = new CardRenderer { Picture = face, SortingOrder = sortingOrder },
            box = new BoxCollider { Size = new Vector3(Size) },
        };
        return new SceneObject("Card") { look, look.box, new SceneObject("Picture") { look.picture } };
    }

    /// <summary>Uncovers it as a hand would. For the first half of the turn the picture is mirrored, and so still shows the back.</summary>
    public void TurnOver()
    {
        if (!IsCovered)
            return;
        IsCovered = false;
        ShowTurn(0);
        turning = this.Tween(Timing.CardTurnsOver, ShowTurn);

        void ShowTurn(float way) => picture.transform.LocalScale = new Vector3(way == 1 ? 1 : -MathF.Cos(way * MathF.PI), 1, 1);
    }

    /// <summary>Covers it as a hand would. The pointer loses it at once, but its face is seen for the first half of the turn.</summary>
    public void TurnFaceDown()
    {
        if (IsCovered)
            return;
        IsCovered = true;
        ShowTurn(0);
        turning = this.Tween(Timing.CardTurnsOver, ShowTurn);

        void ShowTurn(float way) => (picture.IsCovered, picture.transform.LocalScale) = (way >= 0.5f, new Vector3(MathF.Abs(MathF.Cos(way * MathF.PI)), 1, 1));
    }

    /// <summary>It wears that face until it is covered.</summary>
    public void WipeTo(Sprite guise)
    {
        wiping?.Stop();
        wiping = this.Tween(Timing.LoneWitch, way => picture.Guise = (guise, way));
    }

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;

        picture.IsVeiled = State == CardState.NotPlayable;
        picture.IsTicked = State == CardState.Chosen;
        picture.HasFocus = HasFocus;
        picture.Halo = State switch
        {
            CardState.Chosen => ChosenHalo,

            // The ring alone looks like its own white edge, or like the rim of a playable neighbour.
            _ when HasFocus => FocusHalo,
            CardState.NotPlayable => null,
            _ when IsHovered => HoveredHalo,
            CardState.Playable or CardState.Lit => PlayableHalo,
            _ => null,
        };
        Rise(State switch
        {
            _ when LiesFlat => 0,
            CardState.NotPlayable => IsLookedAt ? PlayableLift : 0,
            CardState.Chosen => HoveredLift,
            _ when IsLookedAt => HoveredLift,
            CardState.Playable => PlayableLift,
            _ => 0,
        });
    }

    private void Rise(float lift)
    {
        (box.Centre, box.Size) = (new Vector3(0, lift / 2, 0), new Vector3(Size.X, Size.Y + lift, 0));

        var place = picture.transform;
        var (start, startTurn) = (place.LocalPosition, place.LocalRotation);
        var turn = lift == HoveredLift ? Quaternion.FromEuler(0, 0, -transform.Rotation.Euler.Z) : Quaternion.Identity;
        rising?.Stop();
        rising = this.Tween(Timing.Hover.Seconds, way =>
        {
            place.LocalPosition = Vector3.Lerp(start, new Vector3(0, lift, 0), way);
            place.LocalRotation = way == 1 ? turn : Quaternion.Slerp(startTurn, turn, way);
        }).With(Timing.Hover.Easing);
    }
}
