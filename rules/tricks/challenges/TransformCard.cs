using tricks.vesk.enums;
using Vesk.actions;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.localization;

namespace tricks.vesk.actions.challenges;

/// <summary>Gives a card another face. It stays the same entity, and where it is.</summary>
public sealed class TransformCard(TricksEntity cardToTransform, StartingCard toTurnInto, TricksMatch m) : InstantTricksAction(m)
{
    private delegate void Migration(TricksEntity card, StartingCard face, TricksArchetype kind);

    /// <summary>Clients and saves know a card by its attributes alone, so it takes over those of its kind one by one.</summary>
    private static readonly Migration[] AttrsToMigrate =
    [
        FromKind(CoreAttributes.ArchID),
        FromKind(CoreAttributes.Name),
        (card, face, kind) => SetOrRemove(card, JYAttributes.Description, DescriptionOf(kind, face.suit)),
        (card, face, kind) => card.SetWithNews<int?>(TricksAttributes.Rank, kind.GetAttributeValue(TricksAttributes.Rank, face.rank)),
        (card, face, _) => card.SetWithNews<TricksSuits?>(TricksAttributes.Suit, face.suit),
        FromKind(TricksAttributes.SpecialCardName),
    ];

    protected override void Do()
    {
        if (toTurnInto.Matches(cardToTransform))
            return;

        var (_, _, kind) = toTurnInto;
        var sequence = new SequenceHelper(TricksSequenceNames.TransformCard, Match);
        RunNow(sequence.Start());
        ShowAt(cardToTransform, new PlayFXAt(TricksFXNames.TransformCard, Match));
        foreach (var migrate in AttrsToMigrate)
            migrate(cardToTransform, toTurnInto, kind);
        cardToTransform.ChangeArchetype(kind);
        RunNow(sequence.Stop());
    }

    private static Migration FromKind<T>(AttributeDefinition<T> attribute) where T : class =>
        (card, _, kind) => SetOrRemove(card, attribute, kind.GetAttributeValue(attribute, null));

    /// <summary>The Monarch's text names his suit. That of his kind has a gap there.</summary>
    private static LocalizableText? DescriptionOf(TricksArchetype kind, TricksSuits suit) =>
        kind is RankCards.Monarch ? RankCards.Monarch.DescriptionFor(suit) : kind.GetAttributeValue(JYAttributes.Description, null);

    private static void SetOrRemove<T>(TricksEntity card, AttributeDefinition<T> attribute, T? value) where T : class
    {
        if (value is null)
            card.RemoveWithNews(attribute);
        else
            card.SetWithNews(attribute, value);
    }
}
