/*
 * Builds a ranking panel with two scrolling lists in the same place, one of them active at a time.
 * Build makes both lists, starts with everyone, and lets the friends tab switch between them. The
 * rows come from outside: callers take AllPlayers and FriendsOnly and pass on their Content.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Older;

/// <summary>A panel with two lists, of which its tabs show one: everyone, or friends alone.</summary>
internal sealed class RankPanel : Component
{
    private const float HeadingHeight = 48;

    [Authored] private SceneObject everyone = null!;
    [Authored] private SceneObject friends = null!;

    [Authored]
    public ScrollView AllPlayers { get; private set; } = null!;

    [Authored]
    public ScrollView FriendsOnly { get; private set; } = null!;

    /// <param name="headingKey">For a screen with more than one of them.</param>
    public static SceneObject Build(RectangleTransform place, string? headingKey = null)
    {
        var panel = new RankPanel();
        // A heading pushes tabs and lists down by 48: the tabs then span 78 to 124 and the lists
        // begin at 132, instead of 30 to 76 and 84.
        var top = headingKey is null ? 0 : HeadingHeight;
        panel.everyone = List(out var all).At(Place.Fill(20, top + 84, 14, 30));
        panel.friends = List(out var few).At(Place.Fill(20, top + 84, 14, 30));
        (panel.AllPlayers, panel.FriendsOnly, panel.friends.IsActive) = (all, few, false);

        // One handler is enough for both tabs: true shows friends and hides everyone, false does
        // the reverse.
        var change = new Toggle().Calls(panel, static (panel, friendsOnly) => (panel.everyone.IsActive, panel.friends.IsActive) = (!friendsOnly, friendsOnly));
        var piece = new SceneObject("Panel")
        {
            place, new Panel(Surfaces.Panel), panel,
            Tabs.Of(("leaderboard.everyone", new Toggle()), ("leaderboard.friends", change)).Localized().At(Place.AlongTop(46, y: top + 30, left: 30, right: 30)),
            panel.everyone, panel.friends,
        };
        return headingKey is null
            ? piece
            : piece.With(Texts.Line(headingKey, Letters.Heading, Alignment.Centre).Localized().At(Place.AlongTop(36, y: 30, left: 30, right: 30)));
    }

    private static SceneObject List(out ScrollView view)
    {
        var list = Lists.Scrolling().Its(out view);
        view.Content!.gameObject.Get<VerticalLayout>()!.Spacing = 0;

        // The rows do nothing when pressed, so keys scroll by the bar.
        view.VerticalBar!.Navigation = new Navigation(NavigationMode.Horizontal);
        var note = Texts.Paragraph("leaderboard.nobody", Letters.Body.In(Palette.QuietInk), Alignment.Centre).Localized().At(Place.Fill(40, 0, 40, 0));
        view.Content.gameObject.Add(new NoteWhenEmpty { Note = note });
        // The note goes beside the scrolled content, not into it, so it is not laid out as a row.
        return list.With(note);
    }
}
