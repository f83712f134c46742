using marro;
using tricks.vesk;
using tricks.vesk.enums;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core.match;

namespace tricks.match;

/// <summary>What is printed on a card. It can be read as soon as it is made.</summary>
public sealed class CardData : ManagedEntityDataComponent
{
    private LocalizableText? description;

    public CardData(EntityComponent card) : base(card) => DirtyUpdate();

    /// <summary>In the player's language. To tell cards apart, ask <see cref="SpecialCardName"/>.</summary>
    public string? Name { get; private set => SetProperty(ref field, value); }

    /// <summary>-1 for a card without one.</summary>
    public int Rank { get; private set => SetProperty(ref field, value); }

    public TricksSuits Suit { get; private set => SetProperty(ref field, value); }

    public string? SpecialCardName { get; private set => SetProperty(ref field, value); }

    public bool IsSpecialCard => !string.IsNullOrEmpty(SpecialCardName);

    public string? Description => description?.DisplayText;

    public override void DirtyUpdate()
    {
        Name = data.GetAttribute(JYAttributes.Name).Value?.DisplayText;
        Rank = data.GetAttribute(TricksAttributes.Rank).Value ?? -1;
        Suit = data.GetAttribute(TricksAttributes.Suit).Value ?? TricksSuits.Invalid;
        SpecialCardName = data.GetAttribute(TricksAttributes.SpecialCardName).Value;
        SetProperty(ref description, data.GetAttribute(JYAttributes.Description).Value);
    }
}
