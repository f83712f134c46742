using Stage;
using Stage.Drawing;
using Stage.UI;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.loader;

namespace Tests;

public sealed class RenderersTests : TableTest
{
    private const string Pictures = "faces/{0}";

    [SetUp]
    public void FilePictures()
    {
        MakeMirror("Hand: a");
        Managers.Add(Loader.OverResources());
        foreach (var name in (string[])["faces/Swan", "faces/Witch"])
            Assets.Register(name, () => new Sprite(PictureLoader.Shared.FromPixels(name, 1, 1, [default])));
    }

    [Test]
    public void Subscribers_follow_their_parts_and_a_description_does_not_outlast_its_composition()
    {
        var (name, text, image, provider) = (new Label(), new Label("Lorem"), new Image(), new SubscriptionProvider());
        new SceneObject
        {
            new Canvas(), provider,
            new SceneObject { name, new SubscriberNameRenderer { text = name } },
            new SceneObject { text, new SubscriberDescriptionRenderer() },
            new SceneObject { image, new SubscriberImageRenderer { assetPathFormat = Pictures } },
        }.EnterScene();
        Assert.That(text.Text, Is.Empty);

        var picture = new BasicImage("Swan");
        provider.Data = new DataComposition(new BasicName("Swan"), new BasicDescription("Lose<br>and lead"), picture);
        Host.RunFrames();
        Assert.That((name.Text, text.Text, image.Sprite?.Texture.Name), Is.EqualTo(("Swan", "Lose\nand lead", "faces/Swan")));

        picture.SetImage("Nobody");
        provider.Data = new DataComposition(new BasicName("Witch"));
        Host.RunFrames();
        Assert.That((name.Text, text.Text, image.Sprite), Is.EqualTo(("Witch", "", (Sprite?)null)));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Observers_follow_their_entity_warn_once_of_a_missing_picture_and_go_back_to_the_pool_without_a_description()
    {
        var (name, text, image, inWorld) = (new Label(), new Label(), new Image(), new SpriteRenderer());
        var face = new MutableAttributes().GetAttribute(JYAttributes.ScreenName);
        face.Value = "Witch";
        var title = new MutableAttributes().GetAttribute(CoreAttributes.Name);
        title.Value = new LocalizableText("Witch");
        Mirror["a"].ModifyAttribute(title);
        Mirror["a"].Add(new BasicDescription("Alone<br>trump"), new ImageFromAttribute(face));
        var card = Pools.Spawn(CardTemplate);
        card.gameObject.Add(new SceneObject
        {
            new SceneObject { name, new ObserverNameRenderer { text = name } },
            new SceneObject { text, new DescriptionRenderer() },
            new SceneObject { image, new ImageLookupRenderer { assetPathFormat = Pictures } },
            new SceneObject { inWorld, new ImageLookupTextureRenderer { assetPathFormat = Pictures } },
        });
        card.Init(Mirror["a"], null);
        Host.RunFrames();
        Assert.That((name.Text, text.Text, image.Sprite?.Texture.Name, inWorld.Picture), Is.EqualTo(("Witch", "Alone\ntrump", "faces/Witch", image.Sprite)));

        face.Value = null;
        Report(Mirror["a"]);
        Report(Mirror["a"]);
        Assert.That((image.Sprite, inWorld.Picture), Is.EqualTo(((Sprite?)null, (Sprite?)null)));
        Assert.That(Logged, Has.One.Contains("No sprite found at path faces/").And.One.Contains("No texture found at path faces/"));

        card.DestroyNow();
        Assert.That(text.Text, Is.Empty);
    }

    [Test]
    public void A_tooltip_is_looked_up_by_its_name_and_filled_when_it_is_asked_for()
    {
        var texts = new LocalizationLookup();
        texts.SetPairs([new("tip.tricks", "{0} of {1} tricks"), new("tip.trump", "Trump")]);
        L.Localizer = texts;
        var (provider, source, tooltip) = (new SubscriptionProvider(), new SubscriberTooltipRenderer { tooltipFormat = "tip.{0}" }, new BasicTooltip("trump"));
        new SceneObject { provider, source }.EnterScene();
        Assert.That(source.GetLocalizedTooltip(), Is.Empty);

        provider.Data = new DataComposition(tooltip);
        Host.RunFrames();
        tooltip.SetTooltip("tricks", 3, 13);

        Assert.That(source.GetLocalizedTooltip(), Is.EqualTo("3 of 13 tricks"));
    }

    [TearDown]
    public void RemoveTexts() => L.Localizer = null;
}
