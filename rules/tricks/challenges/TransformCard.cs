using tricks.vesk.enums;
using Vesk.actions;
using Vesk.attributes;
using Vesk.messages;

namespace tricks.vesk.actions.challenges;

/// <summary>Gives a card another face. It stays the same entity, and where it is.</summary>
public sealed class TransformCard(TricksEntity cardToTransform, StartingCard toTurnInto, TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        if (toTurnInto.Matches(cardToTransform))
            return;

        var (rank, suit, kind) = toTurnInto;
        var sequence = new SequenceHelper(TricksSequenceNames.TransformCard, Match);
        RunNow(sequence.Start());
        ShowAt(cardToTransform, new PlayFXAt(TricksFXNames.TransformCard, Match));

        // Clients and saves know a card by its attributes alone, so it takes over those of its kind one by one.
        Migrate(CoreAttributes.ArchID, kind.ArchetypeID);
        Migrate(CoreAttributes.Name, kind.GetAttributeValue(CoreAttributes.Name, null));
        Migrate(JYAttributes.Description, kind is RankCards.Monarch
            ? RankCards.Monarch.DescriptionFor(suit)
            : kind.GetAttributeValue(JYAttributes.Description, null));
        cardToTransform.SetWithNews<int?>(TricksAttributes.Rank, kind.GetAttributeValue(TricksAttributes.Rank, rank));
        cardToTransform.SetWithNews<TricksSuits?>(TricksAttributes.Suit, suit);
        Migrate(TricksAttributes.SpecialCardName, kind.GetAttributeValue(TricksAttributes.SpecialCardName, null));

        cardToTransform.ChangeArchetype(kind);
        RunNow(sequence.Stop());
    }

    private void Migrate<T>(AttributeDefinition<T> attribute, T? value) where T : class
    {
        if (value is null)
            cardToTransform.RemoveWithNews(attribute);
        else
            cardToTransform.SetWithNews(attribute, value);
    }
}
