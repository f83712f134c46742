/*
 * Checks how a WylText builds its blocks and sizes its area and collider. BindText wires a Words
 * with a block as its prefab, enters it into a scene and then binds it to Keys4. HeightOf sets the
 * texts, has the card treated as changed, checks the blocks that result and returns the height, so
 * the tests only compare heights. An entry in the log fails any of them in the teardown.
 */
using marro;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.UI;

namespace Tests.table.previews;

public sealed class WylTextTests : ClientTest
{
    private SmallTable table = null!;
    private Words words = null!;

    [SetUp]
    public void BindText()
    {
        table = new SmallTable("Hand: Keys4").Open(Host);
        var label = new Label("", new TextStyle("Open Sans", 20));
        var block = new WylTextView { container = Place.Top(0, 0, 300, 0), label = label };
        _ = new SceneObject("Block") { block.container, block, new SceneObject("Text") { Place.AlongTop(0), label } };
        words = new Words { EntityView = new(), Colliders = new(), container = Place.Centre(300, 0), tipViewPrefab = block };
        new SceneObject("Screen")
        {
            new Canvas(),
            new SceneObject("Content")
            {
                Place.Centre(0, 0), words.EntityView, words, words.Colliders, new BoxCollider(), new SceneObject("Area") { words.container },
            },
        }.EnterScene();
        // HeightOf later reports this same entity as changed. Bound to another, the text would not
        // be built anew.
        words.EntityView.Init(table.Mirror["Keys4"], null);
    }

    [TearDown]
    public void ExpectNoErrors() => Assert.That(Logged, Is.Empty);

    [Test]
    public void The_area_is_as_high_as_its_blocks_and_each_change_of_the_card_builds_it_anew()
    {
        var empty = HeightOf("");
        Assert.That(empty, Is.EqualTo(150));

        var (oneLine, twoLines) = (HeightOf("One") - empty, HeightOf("One<br>Two") - empty);
        Assert.That(oneLine, Is.InRange(20, 30));
        Assert.That(twoLines, Is.EqualTo(2 * oneLine).Within(1));
        // Each block brings its own 150 besides its line, so with a line of 25 two blocks make 2 *
        // 175 = 350.
        Assert.That(HeightOf("One", "One"), Is.EqualTo(2 * (150 + oneLine)));
        // Going back to the empty text shows that earlier blocks do not linger in the height.
        Assert.That(HeightOf(""), Is.EqualTo(empty));
    }

    [Test]
    public void Icons_are_measured_with_the_text()
    {
        const string text = "One and <sprite name=\"Wide\">";
        var withoutIcon = HeightOf(text);
        // Twelve pixels by one, so the icon is much wider than it is high and pushes the text onto
        // a further line.
        words.inlineIcons = new Atlas("Icons", [new Sprite(PictureLoader.Shared.FromPixels("Wide", 12, 1, new ByteColour[12]))]);
        Assert.That(HeightOf(text), Is.GreaterThan(withoutIcon + 20), "it no longer fits into the line");
    }

    private float HeightOf(params string[] texts)
    {
        words.Texts = texts;
        // Setting Texts tells nobody. Adding the entity to the update manager is what leads to the
        // rebuild, within the two frames that follow.
        table.Services.Get<UpdateManager>()!.Add(table.Mirror["Keys4"]);
        Host.RunFrames(2);

        var blocks = words.gameObject.GetAllBelow<WylTextView>();
        Assert.That(blocks, Has.Count.EqualTo(texts.Length));
        // Offsets run downwards from the top: in an area 150 high, the last block has to end at
        // -150.
        Assert.That(blocks[^1].container.OffsetMin.Y, Is.EqualTo(-words.container.Height), "the blocks fill the area");
        Assert.That(words.Colliders.SizeForWyl(), Is.EqualTo(new Vector2(300, words.container.Height)));
        return words.container.Height;
    }

    private sealed class Words : WylText
    {
        public string[] Texts { get; set; } = [""];

        protected override bool setText()
        {
            mainText = Texts[0];
            // True even for an empty text, which is why HeightOf("") still finds one block.
            return true;
        }

        protected override void createAdditionalViews()
        {
            foreach (var text in Texts.Skip(1))
                AddView(text);
        }
    }
}
