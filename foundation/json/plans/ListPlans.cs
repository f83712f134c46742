/*
 * Writes and reads arrays and other collections as JSON arrays. SequencePlan handles what they
 * share: null, the check of the opening token, the brackets and the walker's Enter and Leave. Its
 * subclasses only walk the items and build the result, passing each item to the plan for TItem.
 * Reading counts the items first, so that the array or list can be created at its final size.
 */
using System.Text.Json;
using Vesk.json.exceptions;

namespace Vesk.json;

/// <summary>Everything that is a sequence travels as an array.</summary>
internal abstract class SequencePlan<TSequence, TItem> : TypePlan<TSequence> where TSequence : class, IEnumerable<TItem>
{
    // Found late: a class may hold a list of its own kind.
    protected TypePlan<TItem> ItemPlan => field ??= TypePlans.Of<TItem>();

    public sealed override void Write(ZyvModelWalker walker, TSequence value)
    {
        // When Enter refuses the value, nothing is written here and Leave isn't called; otherwise
        // each Enter is matched by the Leave below.
        if (!walker.Enter(value))
            return;

        walker.Tokens.WriteStartArray();
        WriteItems(walker, value);
        walker.Tokens.WriteEndArray();
        walker.Leave();
    }

    public sealed override TSequence? Read(MorePeekableStream tokens)
    {
        if (tokens.NextKind == JsonTokenType.Null)
        {
            tokens.Pop();
            return null;
        }
        if (tokens.NextKind != JsonTokenType.StartArray)
            throw new ZyvModelAnalysisException(typeof(TSequence), tokens.Peek(), ZyvModelAnalyzer.ErrorExpectedArray);

        return ConsumeArray(tokens, tokens.CountItems());
    }

    protected abstract void WriteItems(ZyvModelWalker walker, TSequence items);
    /// <summary>
    /// Starts with the opening bracket still unread and must consume everything up to and including
    /// the closing one.
    /// </summary>
    protected abstract TSequence ConsumeArray(MorePeekableStream tokens, int count);
}

internal sealed class ArrayPlan<TItem> : SequencePlan<TItem?[], TItem?>
{
    protected override void WriteItems(ZyvModelWalker walker, TItem?[] items)
    {
        foreach (var item in items)
            walker.GetTokens(item, ItemPlan);
    }

    protected override TItem?[] ConsumeArray(MorePeekableStream tokens, int count)
    {
        // An empty array needs no allocation of its own. For [4,5] the count is 2: two reads fill
        // the slots, and the last Pop takes the closing bracket.
        TItem?[] items = count == 0 ? [] : new TItem?[count];
        tokens.Pop();
        for (var index = 0; index < count; index++)
            items[index] = ItemPlan.Read(tokens);
        tokens.Pop();
        return items;
    }
}

/// <summary>Lists, and all that can be made from one: sets, queues, read-only views.</summary>
internal sealed class CollectionPlan<TCollection, TItem> : SequencePlan<TCollection, TItem?> where TCollection : class, IEnumerable<TItem?>
{
    protected override void WriteItems(ZyvModelWalker walker, TCollection items)
    {
        // A List is walked by its own struct enumerator; through the interface, the enumerator
        // would be allocated.
        if (items is List<TItem?> list)
        {
            foreach (var item in list)
                walker.GetTokens(item, ItemPlan);
            return;
        }
        foreach (var item in items)
            walker.GetTokens(item, ItemPlan);
    }

    protected override TCollection ConsumeArray(MorePeekableStream tokens, int count)
    {
        var items = new List<TItem?>(count);
        tokens.Pop();
        for (var index = 0; index < count; index++)
            items.Add(ItemPlan.Read(tokens));
        tokens.Pop();
        // The list itself serves where TCollection is List or an interface that List implements.
        // Other types need a public constructor that accepts the list: a HashSet<int> made from
        // [1,1,2] holds 1 and 2.
        return items as TCollection ?? (TCollection)Activator.CreateInstance(typeof(TCollection), items)!;
    }
}
