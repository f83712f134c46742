using Networking.selection;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace zyv.core.match.selection;

/// <summary>Any node that is answered with one number: an amount, or the place of an option in its list.</summary>
public interface ISingleIntegerChoice : ISelectionNode
{
    int? SelectedNumber { get; }

    /// <summary>Takes any number; the caller offers only those that exist.</summary>
    void Select(int selection);

    /// <summary>The node that choosing this number would lead to.</summary>
    ISelectionNode? PeekNode(int number);
}

/// <summary>The number is an amount.</summary>
public interface IIntegerSelection : ISingleIntegerChoice
{
    int Min { get; }

    int Max { get; }
}

/// <summary>The options are texts.</summary>
public interface ICustomChoice : ISingleIntegerChoice
{
    IReadOnlyList<LocalizableText> Choices { get; }

    EntityID? SourceEntity { get; }
}

/// <summary>The options are entities that come with the request.</summary>
public interface IDetailedCustomChoice : ISingleIntegerChoice
{
    string? ChoiceKind { get; }

    IReadOnlyList<SerializedEntity> Choices { get; }

    IReadOnlyList<TargetPreference> ChoicePreferences { get; }

    EntityID? SourceEntity { get; }
}

/// <summary>The options are buttons, each described by attributes.</summary>
public interface IArchetypeCustomChoice : ISingleIntegerChoice
{
    EntityID? SourceEntity { get; }

    IReadOnlyList<ReadOnlyAttributes>? Buttons { get; }
}
