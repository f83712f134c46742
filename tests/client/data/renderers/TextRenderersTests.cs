/*
 * Follows text from data to label along two routes: subscribers take it from a
 * SubscriptionProvider above them in the scene, observers from the entity that their card is
 * initialized with. In both, a <br> in a description becomes a line break, and a label is emptied
 * once its description is gone.
 */
using Stage;
using Stage.UI;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.data;

namespace Tests;

public sealed class TextRenderersTests : TableTest
{
    [Test]
    public void Subscribers_follow_their_parts_and_a_description_does_not_outlast_its_composition()
    {
        // The label starts with "Lorem" to show that the renderer clears it when there is no data
        // yet.
        var (name, text, provider) = (new Label(), new Label("Lorem"), new SubscriptionProvider());
        // The name renderer is handed its label, while the description renderer gets none and has
        // to use the one beside it.
        new SceneObject
        {
            new Canvas(), provider,
            new SceneObject { name, new SubscriberNameRenderer { text = name } },
            new SceneObject { text, new SubscriberDescriptionRenderer() },
        }.EnterScene();
        Assert.That(text.Text, Is.Empty);

        provider.Data = new DataComposition(new BasicName("Swan"), new BasicDescription("Lose<br>and lead"));
        Host.RunFrames();
        Assert.That((name.Text, text.Text), Is.EqualTo(("Swan", "Lose\nand lead")));

        // This composition has no description, so the old text must be cleared and not left
        // standing beside the new name.
        provider.Data = new DataComposition(new BasicName("Witch"));
        Host.RunFrames();
        Assert.That((name.Text, text.Text), Is.EqualTo(("Witch", "")));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Observers_follow_their_entity_and_go_back_to_the_pool_without_a_description()
    {
        MakeMirror("Hand: a");
        // The observed name is an attribute of the entity, whereas the description is a part added
        // to it.
        var title = new MutableAttributes().GetAttribute(CoreAttributes.Name);
        title.Value = new LocalizableText("Witch");
        Mirror["a"].ModifyAttribute(title);
        Mirror["a"].Add(new BasicDescription("Alone<br>trump"));
        var (name, text, card) = (new Label(), new Label(), Pools.Spawn(CardTemplate));
        // The renderers hang under the card before Init gives it the entity that they show.
        card.gameObject.Add(new SceneObject
        {
            new SceneObject { name, new ObserverNameRenderer { text = name } },
            new SceneObject { text, new DescriptionRenderer() },
        });
        card.Init(Mirror["a"], null);
        Host.RunFrames();
        Assert.That((name.Text, text.Text), Is.EqualTo(("Witch", "Alone\ntrump")));

        // The label is emptied with the card, so the text does not linger on it.
        card.DestroyNow();
        Assert.That(text.Text, Is.Empty);
    }
}
