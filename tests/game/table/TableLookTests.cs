/*
 * Checks the table as a whole in windows of many sizes: which words it shows, whether they fit,
 * whether cards can be reached, and whether partial repainting gives the right picture. TableTest
 * lays the gallery's table before each test, and Resize runs two frames so that the layout has
 * followed before anything is read. The last two tests paint through a MemoryWindow, which
 * repaints only what has changed.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Table;

namespace Tests;

public sealed class TableLookTests : TableTest
{
    /// <summary>
    /// Leaves out disabled labels, since a note that is hidden in a small window may still exist
    /// with its text.
    /// </summary>
    private static IEnumerable<string> Words => Scenes.FindAll<Label>().Where(label => label.enabled).Select(label => label.Text);

    [Test]
    public void A_small_window_does_without_the_notes_and_gets_them_back_when_it_grows()
    {
        string[] notes = ["6 cards"];

        Resize(960, 600);
        Assert.That(Words.Intersect(notes), Is.Empty);
        Assert.That(Words, Is.SupersetOf(["3 tricks", "of 21 points", "Round 3"]));
        // The deck keeps its bare number in the small window, and Single makes sure that it is the
        // one label left there.
        Assert.That(Table.Deck.gameObject.GetAllBelow<Label>().Single(label => label.enabled).Text, Is.EqualTo("6"));

        Resize(1280, 800);
        Assert.That(Words, Is.SupersetOf(notes));
    }

    [TestCase(800, 500)]
    [TestCase(1024, 768)]
    [TestCase(1280, 800)]
    [TestCase(3440, 1440)]
    public void In_any_window_each_card_of_a_full_hand_is_large_enough_and_can_be_touched_at_its_index(int width, int height)
    {
        Resize(width, height);

        foreach (var card in Table.HandOf(TableSide.You).gameObject.GetAllBelow<CardLook>())
        {
            // Reaches for a point left of the middle of each card, and a neighbour lying over that
            // point would take the pointer instead.
            Host.MoveMouse(On(card, -50, 20));
            Assert.That(card.IsHovered, card.Name);
            // Measures the card's height in pixels of the screen, from the middle of its upper
            // edge to that of its lower one. The limit is a little under 150 to allow for
            // rounding.
            Assert.That(Vector2.Distance(On(card, 0, CardLook.Size.Y / 2), On(card, 0, -CardLook.Size.Y / 2)), Is.GreaterThan(149.9f));
        }
    }

    [TestCase(800, 500)]
    [TestCase(960, 600)]
    [TestCase(1280, 800)]
    public void In_any_window_plates_and_scores_tell_their_longest_words_whole(int width, int height)
    {
        // The texts are set before the resize, so that the layout at the new size is made with
        // them.
        var plate = Table.PlateOf(TableSide.You);
        (plate.PlayerName.Text, plate.Points.Text, plate.Tricks) = ("Computer", "28", "12 tricks");
        Resize(width, height);

        using var picture = Picture();
        Pictures.Keep($"plates-{width}x{height}", picture);
        Assert.That(plate.gameObject.GetAllBelow<Label>().Concat(Table.Scores.gameObject.GetAllBelow<Label>()).Where(label => label.Layout.IsTruncated).Select(label => label.Text), Is.Empty);
    }

    [TestCase(0, 0)]
    [TestCase(2, 2)]
    [TestCase(7, 4)]
    public void The_deck_is_as_thick_as_what_is_left_of_it(int cards, int backs)
    {
        // The pile grows more slowly than the number of cards: two cards show two backs, but seven
        // show only four.
        Table.Deck.Show(cards, "");
        Assert.That(Table.Deck.gameObject.GetAllBelow<CardRenderer>(), Has.Count.EqualTo(backs));
    }

    [Test]
    public void A_name_is_never_read_as_markup_and_never_runs_into_the_points()
    {
        const string name = "<color=red>Bartholomew the Twenty-third";
        Table.PlateOf(TableSide.Opponent).PlayerName.Text = name;
        // The label is found by its complete text, tag included, so shortening the name to fit
        // must not change Text.
        var label = Scenes.FindAll<Label>().Single(label => label.Text == name);

        Assert.That(label.IsRaw);
        Assert.That(label.Layout.Size.X, Is.LessThanOrEqualTo(label.Rectangle.Width));
    }

    [TestCase(1024, 640)]
    [TestCase(1280, 800)]
    public void Of_two_long_names_that_begin_alike_the_end_is_seen_too(int width, int height)
    {
        Resize(width, height);
        var (first, second) = (Table.PlateOf(TableSide.You).PlayerName, Table.PlateOf(TableSide.Opponent).PlayerName);
        (first.Text, second.Text) = ("Bartholomew the First", "Bartholomew the Second");
        // The names differ only in their last word, so cutting off the end would make the two
        // players look the same.
        Assert.That((first.Layout.IsTruncated, second.Layout.IsTruncated), Is.EqualTo((false, false)));
    }

    /// <summary>Whatever paints without leaving its mark on the tiles leaves stale pixels here.</summary>
    [Test]
    public void A_window_that_repaints_only_what_changes_ends_with_the_same_picture_as_one_painted_whole()
    {
        using var window = new MemoryWindow(Host);
        // Each change starts from the state that the ones before it have left, so the order
        // matters: the decree is covered before it is turned over, and the mouse goes away after
        // the click.
        Action[] changes =
        [
            () => Host.MoveMouse(On(Card("9 of Moons"), -50, 50)),
            () => Host.Click(On(Card("3 of Moons"), -50, 50)),
            () => Host.MoveMouse(Vector2.Zero),
            () => (Table.Prompt.Text, Table.PlateOf(TableSide.You).Points.Text) = ("Wait", "18"),
            () => GiveTurnTo(TableSide.Opponent),
            () => ShowTricks(5, 3),
            () => Table.Decree.Anchor.GetBelow<CardLook>()!.IsCovered = true,
            () => Table.Decree.Anchor.GetBelow<CardLook>()!.TurnOver(),
        ];
        // Brings the window up to date first, so that what differs later is due to the changes
        // alone.
        window.Settle();

        foreach (var (index, change) in changes.Index())
        {
            change();
            // Refreshes after each frame, so places that a moving piece crosses only for a moment
            // get painted and must be cleaned up again. One refresh at the end would miss them.
            for (var frame = 0; frame < 18; frame++)
            {
                Host.RunFrames();
                window.Refresh();
            }
            window.Settle();

            using var whole = Picture();
            // A thin curve that is cut by the edge of a strip is smoothed a little differently, in a pixel or two.
            Assert.That(Pictures.PixelsThatDiffer(window.Pixels!, whole), Is.LessThan(40), () => $"after change {index}: {Pictures.Both(window.Pixels!, whole)}");
        }
    }

    [Test]
    public void A_rising_card_repaints_little_more_than_itself()
    {
        using var window = new MemoryWindow(Host);
        window.Settle();

        // Sets the state directly, so that only this card changes and no pointer movement affects
        // others.
        Card("9 of Moons").IsHovered = true;
        Host.RunFrames();
        window.Refresh();

        // At least one pixel proves that the rise was painted at all. The upper limit, four times
        // the area of a card, leaves room for the lift and whole tiles but not for the table.
        Assert.That(window.PixelsPainted, Is.InRange(1, 4 * CardLook.Size.X * CardLook.Size.Y));
    }
}
