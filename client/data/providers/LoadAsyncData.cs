/*
 * Requests data from each distinct source, then checks on every step of the coroutine which have
 * it and drops those from one shared set. The progress figures read that set, so they move while
 * the command runs.
 */
using System.Collections;
using zyv.core.commands;

namespace zyv.core.data;

/// <summary>Asks each source once and waits until all have their data. It has no time limit.</summary>
public class LoadAsyncData : Command, IHasProgress
{
    private readonly HashSet<IAsyncData> uninitializedDatas;

    public LoadAsyncData(params IAsyncData[] sources) : this(sources.AsEnumerable()) { }

    public LoadAsyncData(IEnumerable<IAsyncData> sources)
    {
        // The set merges duplicates: sources a, b and a give a Total of 2.
        uninitializedDatas = [.. sources];
        Total = uninitializedDatas.Count;
    }

    public int Total { get; }
    public int Remaining => uninitializedDatas.Count;
    public IReadOnlyCollection<IAsyncData> PendingData => uninitializedDatas;

    /// <summary>
    /// Without the zero case, no sources would give 0/0, which is NaN. With 4 sources and 1
    /// remaining it is 0.75.
    /// </summary>
    public virtual float GetPercent() => Total == 0 ? 1 : (float)(Total - Remaining) / Total;

    public override string ToString() => $"LoadAsyncData: Remaining: {Remaining}:\n  {string.Join("\n  ", uninitializedDatas)}";

    protected override IEnumerator execute()
    {
        foreach (var source in uninitializedDatas)
            source.Request();

        while (true)
        {
            // Checked before the first yield, so sources that are ready at once cost no wait.
            uninitializedDatas.RemoveWhere(static source => source.Initialized);
            if (Remaining == 0)
                yield break;
            yield return null;
        }
    }
}
