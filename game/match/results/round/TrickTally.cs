/*
 * Builds the row of sockets that shows who took which trick of a round. Build makes the empty
 * groove, Prepare sizes it and adds one socket per trick with its mark scaled to zero, and Fill
 * then pops the marks up in turn. Prepare has to run before Fill, and once for each built row,
 * because it appends to the two lists that Fill walks.
 */
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;

namespace Tricks.Matches;

/// <summary>All tricks of a round in a row, as their takers' marks, with a stroke where the two players meet. It is no limit, and must not look like one.</summary>
internal sealed class TrickTally : Element
{
    /// <summary>
    /// Distance from one socket's centre to the next. With the rim on both sides, 13 tricks give 13
    /// * 44 + 2 * 9 = 590, the width that Build starts with.
    /// </summary>
    private const float Pitch = 44;
    private const float MarkSize = 36;
    private const float Rim = 9;

    private static readonly PanelLook Groove = Paints.Inked(Palette.Lacquer, Paints.Round);
    private static readonly PanelLook Socket = Paints.Lined(null, Paints.Round, Paints.Line(Palette.Brass.At(0.4f), 1.4f, inside: 4));
    private static readonly PanelLook Stroke = PanelLook.Plain(Palette.Brass, Paints.Round);

    private readonly List<Transform> own = [];
    private readonly List<Transform> opponents = [];
    private Transform stroke = null!;

    public static SceneObject Build() => new SceneObject("Tricks") { new RectangleTransform(), new TrickTally(), Parts.Coat(Groove) }.Sized(590, 56);

    /// <summary>Lays out a socket for each trick. They stay empty until <see cref="Fill"/>.</summary>
    public void Prepare(int ownTricks, int opponentsTricks)
    {
        var count = ownTricks + opponentsTricks;
        Rectangle.Width = count * Pitch + 2 * Rim;
        for (var trick = 0; trick < ownTricks; trick++)
            own.Add(AddSocket(trick, TableSide.You));
        // Runs from the right end inwards, so that index 0 of either list is an outermost socket
        // and Fill can use one index for both sides.
        for (var trick = count - 1; trick >= ownTricks; trick--)
            opponents.Add(AddSocket(trick, TableSide.Opponent));

        // Centred on the border between the sides: after 4 own tricks at 9 + 4 * 44 = 185.
        stroke = gameObject.Add(new SceneObject("Stroke") { Around(ownTricks, 3, MarkSize), Parts.Coat(Stroke) }).transform;
        stroke.LocalScale = Vector3.Zero;
    }

    /// <summary>From both ends to the stroke.</summary>
    public IEnumerable<Tween> Fill()
    {
        for (var trick = 0; trick < Math.Max(own.Count, opponents.Count); trick++)
        {
            // The shorter list gives null past its end, so with 4 against 9 tricks the last five
            // steps pop up one mark each.
            own.ElementAtOrDefault(trick)?.PopUp();
            opponents.ElementAtOrDefault(trick)?.PopUp();
            yield return this.Rest(Timing.PopsUp.Stagger);
        }
        // If one side took nothing, there is no border to mark.
        if (own.Count > 0 && opponents.Count > 0)
            stroke.PopUp();
    }

    private static RectangleTransform Around(float sockets, float width, float height) =>
        Place.Left(Rim + sockets * Pitch - width / 2, 0, width, height).WithPivot(0.5f, 0.5f);

    /// <summary>
    /// The half added to the place centres the socket within its pitch. The mark is returned rather
    /// than the socket, since it alone is scaled.
    /// </summary>
    private Transform AddSocket(int place, TableSide taker)
    {
        var mark = new SceneObject($"{taker}") { Place.Centre(MarkSize, MarkSize), new Image(taker.Mark()) { BlocksRays = false } };
        mark.transform.LocalScale = Vector3.Zero;
        gameObject.Add(new SceneObject("Socket") { Around(place + 0.5f, MarkSize, MarkSize), Parts.Coat(Socket), mark });
        return mark.transform;
    }
}
