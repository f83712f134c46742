/*
 * Wraps each set-up once, at construction, in an entry that reads its key from the set-up on
 * demand, so lookups follow a later change of name.
 */
using ravirorade.keyedlookup;
using Vesk;

namespace ravirorade.keyedLookup;

/// <summary>Set-ups under their scenario names.</summary>
public sealed class KeyedMatchInitDataLookup<T>(params IEnumerable<T> setups) : KeyedSerializedLookup<T> where T : MatchInitData
{
    public override IReadOnlyList<Entry> Entries { get; } = [.. setups.Select(setup => new MatchInitDataEntry(setup))];

    public sealed class MatchInitDataEntry(T setup) : Entry(setup)
    {
        public override string? Key => Value.scenarioName;
    }
}
