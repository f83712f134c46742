/*
 * Keeps a counter for each pair of event and delta, as JSON under one preference key per account.
 * Nothing is cached: each change reads the whole preference, alters one counter and writes it all
 * back. All reads once, when it is called, so a caller may remove events while it goes through the
 * result.
 */
using System.Globalization;
using Vesk.json;
using zyv.core;
using Counts = System.Collections.Generic.Dictionary<string, System.Collections.Generic.Dictionary<string, int>>;

namespace platformCore.scoreboard;

/// <summary>The events of one account that the scoreboard hasn't taken yet, counted in a preference: <c>{"install":{"100":2}}</c>.</summary>
internal sealed class PendingScores(string account)
{
    private string Key => $"Scoreboard#{account}";

    /// <summary>As they are now.</summary>
    public IEnumerable<(string Event, int Delta, int Count)> All() =>
        from scored in Read()
        from counted in scored.Value
        where int.TryParse(counted.Key, CultureInfo.InvariantCulture, out _)
        select (scored.Key, int.Parse(counted.Key, CultureInfo.InvariantCulture), counted.Value);

    public void Add(string evt, int delta) => Count(evt, delta, +1);

    public void Remove(string evt, int delta) => Count(evt, delta, -1);

    private void Count(string evt, int delta, int change)
    {
        var counts = Read();
        counts.TryAdd(evt, []);
        // The culture is fixed because All parses this name back with the same one.
        var (deltas, name) = (counts[evt], delta.ToString(CultureInfo.InvariantCulture));
        // A missing counter is taken as 0, so removing an unknown event gives -1 and stores no
        // entry.
        if ((deltas[name] = deltas.GetValueOrDefault(name) + change) <= 0)
            deltas.Remove(name);
        // From {"install":{"100":1}}, removing that event drops "100", then "install", and leaves
        // {}.
        if (deltas.Count == 0)
            counts.Remove(evt);
        ZYVPlayerPrefs.SetString(Key, JSON.ToJSON(counts));
    }

    /// <summary>What is damaged counts as nothing.</summary>
    private Counts Read() => JSON.TryDeserialize(ZYVPlayerPrefs.GetString(Key, "{}"), out Counts? counts) && counts is not null
        ? counts.Where(scored => scored.Value is not null).ToDictionary()
        : [];
}
