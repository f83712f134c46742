/*
 * Tests the fan of cards in a headless host: the order of dealing, the flight of a clicked card,
 * and whether pointer hits match what is drawn. Each test gets a new host with the scene freshly
 * loaded, lets time run, and then reads the scene or its picture. Whatever a test does, it also
 * fails at the end if the host has logged anything.
 */
using SkiaSharp;
using Stage;
using Stage.Drawing;
using Stage.Events;
using zyv.core;

namespace Tests.Example;

public sealed class CardFanTests
{
    /// <summary>
    /// Dealing seven cards takes 7 * 0.2 = 1.4 seconds, so a test that runs the host for 2 seconds
    /// finds the fan at rest.
    /// </summary>
    private static readonly string[] Faces = ["Bells1", "Bells7", "Keys3", "Keys4", "Keys11", "Moons5", "Moons9"];

    private HeadlessHost host = null!;

    [SetUp]
    public void LoadScene()
    {
        host = new HeadlessHost();
        Scenes.Register("Fan", () => CardFan.Build(Faces));
        Scenes.Load("Fan");
    }

    [TearDown]
    public void EndHost()
    {
        // The using block disposes of the host even if the assertion throws.
        using (host)
            Assert.That(host.Logged, Is.Empty);
    }

    [Test]
    public void The_cards_are_dealt_one_after_another()
    {
        // After 0.3 seconds the first card has arrived and the second is half way, so just two
        // copies exist.
        host.RunSeconds(FanDealer.SecondsPerCard * 1.5f);
        Assert.That(CardsIn("Hand"), Is.EqualTo(Faces[..2]));

        host.RunSeconds(2);
        Assert.That(CardsIn("Hand"), Is.EqualTo(Faces));
    }

    [Test]
    public void A_card_whose_middle_is_covered_can_be_clicked_and_flies_to_the_table()
    {
        host.RunSeconds(2);
        var card = Scenes.FindAt("Hand/Keys11")!.transform;

        host.Click(card);
        // One second outlasts the flight of 0.4 seconds.
        host.RunSeconds(1);

        Assert.That(CardsIn("Middle"), Is.EqualTo(["Keys11"]));
        Assert.That(Vector3.Distance(card.Position, card.Parent!.Position), Is.LessThan(0.001));
        Assert.That(Quaternion.AngleBetween(card.Rotation, card.Parent.Rotation), Is.LessThan(0.1));
        Pictures.Keep("card-fan", host);
    }

    [Test]
    public void The_pointer_hits_the_card_that_is_seen_there()
    {
        host.RunSeconds(2);
        using var whole = SKBitmap.Decode(host.TakePicture());

        foreach (var card in Scenes.FindAt("Hand")!.GetAllBelow<SpriteRenderer>())
        {
            // Where a card is seen, the picture changes with its tint.
            card.Colour = Colour.Black;
            using var darkened = SKBitmap.Decode(host.TakePicture());
            // The tint goes back before the next card's turn, so each picture differs from the
            // whole one by a single card.
            card.Colour = Colour.White;

            // Screen rows count from the bottom and bitmap rows from the top, hence the Height - 1
            // - row below: in a picture 800 high, screen row 100 is bitmap row 699.
            var row = (int)host.Find<Camera>()!.WorldToScreenPoint(card.transform.Position).Y;
            var columns = Enumerable.Range(0, whole.Width).ToList();
            var seen = columns.Where(x => whole.GetPixel(x, whole.Height - 1 - row) != darkened.GetPixel(x, whole.Height - 1 - row)).ToList();
            var hit = columns.Where(x => RayCasters.Topmost(new Vector2(x + 0.5f, row + 0.5f)).Target == card.gameObject).ToList();
            // Only the outermost columns are compared, with 3 pixels of leeway. A card that is not
            // seen or not hit anywhere in its row fails too, as indexing an empty list throws.
            Assert.That(new[] { hit[0], hit[^1] }, Is.EqualTo(new[] { seen[0], seen[^1] }).Within(3), $"the edges of {card.Name}");
        }
    }

    [TestCase(false)]
    [TestCase(true)]
    public void The_clients_rays_agree_with_the_pointer(bool isFirstCardOnTop)
    {
        host.RunSeconds(2);
        var first = Scenes.FindAt("Hand")!.GetBelow<SpriteRenderer>()!;
        // Run with both orders, so that the rays have to follow the sorting order and not just the
        // order of dealing.
        first.SortingOrder = isFirstCardOnTop ? 1 : 0;
        var row = host.Find<Camera>()!.WorldToScreenPoint(first.transform.Position).Y;

        var points = Enumerable.Range(0, host.Screen.Width).Select(x => new Vector2(x + 0.5f, row)).ToList();
        var seen = points.Select(point => RayCasters.Topmost(point).Target?.Name).ToList();
        // Makes sure that the row crosses several cards, the last four at least; otherwise the
        // comparisons below could agree on next to nothing.
        Assert.That(seen, Is.SupersetOf(Faces[3..]));
        // A column without a hit gives null on both sides, so the gaps between and beside the
        // cards have to agree as well.
        Assert.That(points.Select(point => NameOf(RayUtil.GetSingleHitInAllCameras(point, false))), Is.EqualTo(seen));
        Assert.That(points.Select(point => NameOf(AllHitsAt(point).FirstOrDefault())), Is.EqualTo(seen));

        static string? NameOf(CameraRaycastHit? hit) => hit?.Hit.Collider?.Name;

        // Collects the hits at a point into a new list. The caller compares the first one, so the
        // query has to put the topmost card at the front.
        static List<CameraRaycastHit> AllHitsAt(Vector2 point)
        {
            List<CameraRaycastHit> hits = [];
            RayUtil.RacastQueryInAllCameras(point, false, hits);
            return hits;
        }
    }

    private static IEnumerable<string> CardsIn(string place) => Scenes.FindAt(place)!.GetAllBelow<FanCard>().Select(card => card.Name);
}
