/*
 * Runs two rounds of dealing, tricks and scoring as a lazy sequence of actions. The code between
 * two yields reads the entities anew, so the engine must carry out each action before it asks for
 * the next. Progress is kept in the entities: Level on the playmat counts rounds, and the cards in
 * deck, hands and table show how far a round is. That is why the same code can start a game or go
 * on with a saved one. PlayTrick saves before each question, so a save holds the state in which
 * the question is still open.
 */
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context.targetpickers;
using Vesk.entities;

namespace Tests.SmallGame;

/// <summary>The rules of <see cref="HighCard"/>. They begin wherever the entities say that the game stands.</summary>
public sealed class PlayHighCard(HighCard game, bool isResumed) : Action(game)
{
    public override IEnumerable<Action> execute()
    {
        // A resumed game first sends its state, before any further action.
        if (isResumed)
            yield return new SerializeGameState(game.Playmat, game.Players.Select(player => player.AccountID), game);

        for (var round = Read(JYAttributes.Level); round < HighCard.Rounds; round = Read(JYAttributes.Level))
        {
            // All cards are back in the deck only between rounds. A game resumed within a round
            // finds fewer and skips the deal.
            if (game.Deck.Children.Count == 12)
                yield return Deal().AsSequence("Deal", game);
            // The table counts too: when the last trick is saved before its points are named, the
            // hands are empty but three cards still lie there.
            while (game.Table.Children.Count > 0 || game.Players.Any(player => player.Children.Count > 0))
            {
                foreach (var step in PlayTrick())
                    yield return step;
            }
            foreach (var player in game.Players)
                yield return new ModifyAttribute(JYAttributes.Level, 1, game).WithContext(player);
            yield return new ModifyAttribute(JYAttributes.Level, 1, game).WithContext(game.Playmat);
        }
        yield return game.GetGameResults();
    }

    private int Read(AttributeDefinition<int?> attribute) => game.Playmat.GetAttributeValue(attribute, 0);

    private IEnumerable<Action> Deal()
    {
        yield return new Shuffle(game.Deck, game);
        for (var card = 0; card < HighCard.CardsPerPlayer; card++)
        {
            foreach (var player in game.Players)
                yield return new DrawCard(game.Deck, player, game);
        }
    }

    private IEnumerable<Action> PlayTrick()
    {
        while (game.Table.Children.Count < game.Players.Count)
        {
            // The number of cards laid is also the index of the player on turn: with two cards on
            // the table, players[2] is next. A resumed trick thus goes on with the right player.
            var player = game.Players[game.Table.Children.Count];
            Save(player);
            yield return new Move(game.Table, game).Targeting(new SelectedFrom(player, game)).WithContext(player);
        }

        // The ranks are all different, so there is one highest card.
        var best = game.Table.Children.MaxBy(card => card.GetAttributeValue(JYAttributes.Level, 0))!;
        // Cards lie in seating order, so the position of a card on the table is that of its player
        // in the list.
        var winner = game.Players[EntityIndex(best)];
        Save(winner);
        // Award is called only when the action is carried out, because the number chosen is known
        // no sooner.
        yield return new AnonymousAction(context => Award(winner, context.GetTarget<int>()), game)
            .Targeting(new IntTarget(3, game, min: 1, forced: true, waitForResponse: true)).WithContext(winner);

        // The cards must go back one by one until the table is empty; the next trick starts from
        // that count, and the next deal needs the full deck.
        while (game.Table.Children.Count > 0)
            yield return new DrawCard(game.Table, game.Deck, game);
        // A rebuilt player owns the cards in its hand, a dealt one doesn't.
        game.Deck.SetPlayer(null);
        // Counts finished tricks; Save passes it on as the number of the turn.
        yield return new ModifyAttribute(JYAttributes.OnTurn, 1, game).WithContext(game.Playmat);
    }

    private int EntityIndex(Entity card) => game.Table.Children.ToList().IndexOf(card);

    private IEnumerable<Action> Award(Entity winner, int points)
    {
        yield return new ModifyAttribute(JYAttributes.Points, points, game).Targeting(winner);
        yield return new AddToIntListAttribute(JYAttributes.LogIndices, points, game).Targeting(winner);
    }

    private void Save(PlayerEntity next)
    {
        // The active account is set even when nothing is saved.
        game.ActiveAccountID = next.AccountID;
        if (!game.KeepsSave)
            return;
        // The first save also records who is playing. Later ones add a turn to the save data that
        // then exists.
        if (game.SaveData is null)
            game.SaveInitialState(next.AccountID, game.Snapshot(), [.. game.Players.Select(Info)]);
        else
            game.SavePlayerTurn(null, next.AccountID, game.Snapshot(), Read(JYAttributes.OnTurn), false, true, true);
    }

    private static PlayerInfoSaveData Info(PlayerEntity player) =>
        new() { AccountID = player.AccountID, IsHuman = !player.IsAI, ScreenName = player.Name };
}
