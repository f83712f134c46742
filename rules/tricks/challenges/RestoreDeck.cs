namespace tricks.vesk.actions.challenges;

/// <summary>After a round in which hands changed: the gathered cards become a whole deck again, each face once.</summary>
public sealed class RestoreDeck(TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        foreach (var (card, face) in TricksPlaymat.Deck.Children.OfType<TricksEntity>().Zip(TricksMatch.StartingDeckCards))
            RunNow(new TransformCard(card, face, TricksMatch));
    }
}
