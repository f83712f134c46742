/*
 * Shows single cards through their renderers and checks the pictures and words that result. The
 * base class starts a match with Gifts and registers the art and French texts, so the expected
 * strings come from there. Full cards are drawn on their own view, while the play area test
 * changes the contents of one pile.
 */
using marro;
using Stage;
using Stage.UI;
using tricks.match;
using tricks.vesk.enums;
using zyv.core.match;

namespace Tests.match.table;

public sealed class CardRenderersTests : CardRendererTest
{
    [TestCase(TricksSuits.Keys, 4, "face/Keys4", "")]
    [TestCase(TricksSuits.Keys, 11, "face/Keys11", "Monarque Suivez Keys.")]
    [TestCase(TricksSuits.Moons, 7, "face/Moons7Gift", "Cadeau Donnez.", TestName = "A Gift has its own face in every language")]
    public void A_full_card_has_words_only_for_a_power(TricksSuits suit, int rank, string face, string words)
    {
        // The labels start as "stale", so text that a renderer neither replaces nor hides would
        // show up in the result.
        var full = new FullCardRenderer
        {
            cardImageBasePath = "face/{0}{1}", card = Part(new Image()), cardInWorld = Part(new SpriteRenderer()),
            type = Part(new Label("stale")), description = Part(new Label("stale")),
        };

        Show(Card(suit, rank), full);

        Assert.That((full.card.Sprite!.Name, full.cardInWorld.Picture!.Name), Is.EqualTo((face, face)));
        // A hidden label counts as no words, whatever text it still holds.
        Assert.That(string.Join(' ', new[] { full.type, full.description }.Where(label => label.gameObject.IsActive).Select(label => label.Text)), Is.EqualTo(words));
    }

    [Test]
    public void A_play_area_tells_the_power_of_the_card_that_lies_there()
    {
        var power = new InPlayCardDescriptionRenderer { descriptionText = Part(new Label("")) };
        var pile = new SceneObject { new ContainerView(), power }.EnterScene().Get<ContainerView>()!;

        Assert.That(After(Card(TricksSuits.Keys, 11)), Is.EqualTo("Suivez Keys."));
        Assert.That(After(null), Is.Empty);
        Assert.That(After(Card(TricksSuits.Keys, 4)), Is.Empty);

        // The same pile is reused, so playing null after the Monarch shows that the old words are
        // cleared.
        string After(EntityComponent? card)
        {
            Play(card, pile);
            return power.descriptionText.Text;
        }
    }
}
