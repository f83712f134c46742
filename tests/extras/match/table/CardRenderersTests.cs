/*
 * Checks what the card renderers put into their images, sprites and labels. The first test shows
 * one small card through three renderers at once; the second plays cards into a pile and takes
 * them away, with the renderers reporting to an animator through the flags Show and SpecialCard.
 */
using marro;
using Stage;
using Stage.Animation;
using Stage.UI;
using tricks.match;
using tricks.vesk.enums;
using zyv.core.match;

namespace Tests.match.table;

public sealed class CardRenderersTests : CardRendererTest
{
    [TestCase(TricksSuits.Keys, 4, "ground/Keys sign/Keys sign/Keys 4")]
    [TestCase(TricksSuits.Keys, 11, "ground/Keys Keys11Monarch sign/Keys 11")]
    public void A_small_card_is_put_together_from_its_parts(TricksSuits suit, int rank, string parts)
    {
        var small = new CollapsedCardRenderer
        {
            backerImageBasePath = "ground/{0}", iconImageBasePath = "sign/{0}", specialIconBasePath = "{0}{1}{2}",
            backer = Part(new Image()), icon = Part(new Image()),
        };
        var sign = new SuitIconRenderer { suitIconImageBasePath = "sign/{0}", iconRenderer = Part(new SpriteRenderer()) };
        var number = new CardRankRenderer { rank = Part(new Label("")) };

        Show(Card(suit, rank), small, sign, number);

        // Rank 4 gets its icon from "sign/{0}", while rank 11 is special and fills "{0}{1}{2}"
        // with suit, rank and title to Keys11Monarch. The suit sign comes from "sign/{0}" in both
        // cases.
        Assert.That($"{small.backer.Sprite!.Name} {small.icon.Sprite!.Name} {sign.iconRenderer.Picture!.Name} {number.rank.Text}", Is.EqualTo(parts));
    }

    [Test]
    public void A_play_area_shows_the_rank_and_the_picture_of_the_card_that_lies_there_and_nothing_once_it_is_empty()
    {
        // The animator stands outside the pile, so the oval renderer reaches it only through
        // cardVisualsAnimator.
        var flags = new SceneObject { new Animator { Controller = new AnimatorController().Bool("Show").Bool("SpecialCard") } }.EnterScene().Get<Animator>()!;
        var number = new InPlayCardRankRenderer { rank = Part(new Label("")) };
        var oval = new InPlayCardOvalImageRenderer { ovalImageBasePath = "{0}{1}{2}", ovalRenderer = Part(new SpriteRenderer()), cardVisualsAnimator = flags };
        var pile = new SceneObject { new ContainerView(), number, oval }.EnterScene().Get<ContainerView>()!;

        Assert.That(After(Card(TricksSuits.Keys, 11)), Is.EqualTo(("11", true)));
        Assert.That((oval.ovalRenderer.Picture!.Name, flags.GetBool("SpecialCard")), Is.EqualTo(("Keys11Monarch", true)));
        // An empty pile must clear the text as well as the flag, or the rank of the last card
        // would remain.
        Assert.That(After(null), Is.EqualTo(("", false)));
        Assert.That(After(Card(TricksSuits.Keys, 4)), Is.EqualTo(("4", true)));
        // An ordinary card has to take back the flag that the 11 had set.
        Assert.That(flags.GetBool("SpecialCard"), Is.False);

        (string Rank, bool IsShown) After(EntityComponent? card)
        {
            // The card is played before the label and the flag are read, so each call returns the
            // state after its own card.
            Play(card, pile);
            return (number.rank.Text, flags.GetBool("Show"));
        }
    }
}
