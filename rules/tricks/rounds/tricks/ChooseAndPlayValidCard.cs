/*
 * Takes one player through the playing of a card. The playmat's moment goes from None to Start,
 * where a card is chosen and PlayCard lays it down; PlayCard may then set the moment of a power,
 * and the switch asks that question before the moment returns to None. Because the state lives on
 * the playmat and not in this object, a play taken up again at a power's moment skips the choice
 * of a card.
 */
using tricks.vesk.enums;
using Vesk.actions;
using Vesk.context;
using Vesk.entities;
using Vesk.utils.localization;

namespace tricks.vesk.actions.turn;

/// <summary>
/// Lets a player play one card, with the power that it may have. It goes on wherever the playmat says that the playing of
/// the card stands.
/// </summary>
/// <param name="playableCards">What the player may choose from. Asked when the request is made.</param>
public sealed class ChooseAndPlayValidCard(
    TricksPlayer player, Func<TricksPlayer, IReadOnlyList<Entity>> playableCards, LocalizableTextVariables prompt, string kind, TricksMatch m)
    : TricksAction(m)
{
    public ChooseAndPlayValidCard(
        TricksPlayer player, Func<TricksPlayer, IReadOnlyList<Entity>> playableCards, string prompt, string kind, TricksMatch m)
        : this(player, playableCards, new LocalizableTextVariables(prompt), kind, m) { }

    public override IEnumerable<Action> execute()
    {
        var table = TricksPlaymat;
        TricksMatch.Advance(TricksPlayCardMoments.None, TricksPlayCardMoments.Start);

        if (table.PlayCardMoment() == TricksPlayCardMoments.Start)
        {
            // The only card is played without a question. The rules for following allow it in any
            // case, since a hand without the led suit may play anything.
            if (player.Hand.Children is [var onlyCard])
                yield return Play(onlyCard);
            else
            {
                var choice = AskForCard();
                if (Match.HasAudience)
                    yield return table.SetNonPromptText(TricksPrompts.OpponentDeciding);
                yield return choice;
                // The trick needs a card, so a failed choice is replaced by a random one from the
                // cards allowed. If there is none, nothing is played and the moment still goes
                // back to None.
                if (!choice.Succeeded)
                {
                    Logging.Debug.LogError("Somehow skipped/failed past playing a card. NO NO NO! Bad selection");
                    if (Match.AIRandom.Element(playableCards(player)) is { } anyCard)
                        yield return Play(anyCard);
                }
            }
            // Where the card has a power, the moment is past this already.
            TricksMatch.Advance(TricksPlayCardMoments.Start, TricksPlayCardMoments.None);
        }

        // Read again, because PlayCard may have changed the moment above. Each case leaves its
        // moment only after the choice is done, so an interrupted choice is asked again.
        switch (table.PlayCardMoment())
        {
            case TricksPlayCardMoments.MakeQuorlChoice:
                yield return Fire(TricksEvents.PreQuorlChoice);
                yield return new QuorlChoice(player, TricksMatch);
                TricksMatch.Advance(TricksPlayCardMoments.MakeQuorlChoice, TricksPlayCardMoments.None);
                break;
            case TricksPlayCardMoments.MakeWoodcutterChoice:
                yield return Fire(TricksEvents.PreWoodcutterChoice);
                yield return new WoodcutterChoice(player, TricksMatch);
                TricksMatch.Advance(TricksPlayCardMoments.MakeWoodcutterChoice, TricksPlayCardMoments.None);
                break;
            case TricksPlayCardMoments.MakeGiftChoice:
                yield return new GiftChoices(TricksMatch);
                TricksMatch.Advance(TricksPlayCardMoments.MakeGiftChoice, TricksPlayCardMoments.None);
                break;
        }
    }

    private PlayCard Play(Entity card) => new PlayCard(player, TricksMatch).WithContext(new Context(player, card));

    private TargetPicker<Entity> AskForCard() => new PlayCard(player, TricksMatch)
        .Targeting(CardQuestion.To(player, playableCards(player), kind, highlight: player.PlayArea))
        .WithPrompt(prompt);
}
