using static Vesk.MatchThread;

namespace Vesk;

/// <summary>
/// The few answers that an executor waits for or hasn't read yet. Any thread may look or answer while the rules run.
/// </summary>
/// <remarks>
/// There is hardly ever more than one, and several of these calls belong to each decision. So the entries form a chain
/// that only grows until it is dropped as a whole, and nothing here takes a lock.
/// </remarks>
internal sealed class AnswerTable
{
    private ResponseInfo? newest;

    /// <summary>Awaits this answer and gives up every other.</summary>
    public void Reset(ResponseInfo entry) => Volatile.Write(ref newest, entry);

    public void Clear() => Volatile.Write(ref newest, null);

    /// <summary>Awaits this answer besides the others.</summary>
    public void Add(ResponseInfo entry)
    {
        Find(entry.Counter)?.Take();
        do
            entry.Older = Volatile.Read(ref newest);
        while (Interlocked.CompareExchange(ref newest, entry, entry.Older) != entry.Older);
    }

    public ResponseInfo? Find(int counter)
    {
        for (var entry = Volatile.Read(ref newest); entry is not null; entry = entry.Older)
        {
            if (entry.Counter == counter && !entry.IsTaken)
                return entry;
        }
        return null;
    }

    public IEnumerable<ResponseInfo> All
    {
        get
        {
            for (var entry = Volatile.Read(ref newest); entry is not null; entry = entry.Older)
            {
                if (!entry.IsTaken)
                    yield return entry;
            }
        }
    }

    /// <summary>Above every counter in the table, or the wanted one if that is higher.</summary>
    public int FreeCounter(int wanted)
    {
        for (var entry = Volatile.Read(ref newest); entry is not null; entry = entry.Older)
        {
            if (!entry.IsTaken)
                wanted = Math.Max(wanted, entry.Counter + 1);
        }
        return wanted;
    }
}
