/*
 * Checks what becomes of news tiles when they arrive later than they were wanted, and which
 * position a tile reports. The setup registers a provider that does not ask a server by itself,
 * and the tests hand it an answer directly, parsed from JSON. Views in the scene then react over
 * the following frames.
 */
using System.Collections;
using Stage;
using Vesk.json;
using zyv.core.data;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.messages;
using zyv.core.loader;
using zyv.core.session;

namespace Tests.Older;

public sealed class OlderNewsViewsTests : ClientTest
{
    private DuzaRozuvProvider provider = null!;

    [SetUp]
    public void MakeProvider()
    {
        provider = new DuzaRozuvProvider { requestOnStart = false };
        foreach (var service in new Component[] { new SessionProvider(), Loader.OverResources(), provider })
            Managers.Add(service);
        Host.RunFrames();
    }

    [Test]
    public void News_that_were_asked_for_too_early_open_when_they_come()
    {
        var button = new Opener();
        new SceneObject("Button") { button }.EnterScene();
        // The click comes before there is any news; it must be remembered, so that the arrival
        // opens the news once without a second click.
        button.Event_ShowDuzaRozuv();
        Host.RunSeconds(1);
        Assert.That(button.Shows, Is.Zero);

        Receive("spring");
        Host.RunFrames(2);
        Assert.That(button.Shows, Is.EqualTo(1));
    }

    [TestCase(SendZoreDeroTileAnalytics.displayTypeLanding, 0)]
    [TestCase(SendZoreDeroTileAnalytics.displayTypePrompt, 1)]
    public void A_tile_reports_where_it_stood_first(string displayType, int position)
    {
        Receive("spring", "summer");
        var (view, report) = (new SubscriptionProvider(), new SendZoreDeroTileAnalytics { displayType = displayType });
        new SceneObject("List") { new SceneObject("Tile") { view, report } }.EnterScene();
        view.Data = provider.DuzaRozuvPromptData[1];
        // A frame passes with the first data before it is replaced, giving the report the chance
        // to note index 1.
        Host.RunFrames();
        view.Data = provider.DuzaRozuvPromptData[0];
        Host.RunFrames();

        // The data has moved from index 1 to index 0 by now. The prompt type still reports 1,
        // while the landing type is expected to report 0.
        Assert.That(report.tilePosition, Is.EqualTo(position));
    }

    private void Receive(params string[] names)
    {
        // With three dollar signs, three braces in a row would delimit an inserted value, so
        // spaces keep the closing braces of the JSON apart.
        var tiles = names.Select(static name => $$$"""{"id":"{{{name}}}","properties":{"internalName":"{{{name}}}","tileType":{"typeName":"news"} } }""");
        provider.handle(JSON.Deserialize<DuzaRozuvFound>($$"""{"tiles":[{{string.Join(',', tiles)}}]}""")!);
        Host.RunUntil(() => provider.Initialized);
    }

    private sealed class Opener : DisplayDuzaRozuvTilesOnSelect
    {
        public int Shows { get; private set; }

        protected override IEnumerator showDuzaRozuv()
        {
            // As an iterator, this body runs when the routine is advanced, so the count shows that
            // the display was really started.
            Shows++;
            yield break;
        }

        protected override void hideDuzaRozuv()
        {
        }
    }
}
