using static Vesk.MatchThread;

namespace Vesk;

/// <summary>
/// The few answers that an executor waits for or hasn't read yet. Any thread may look while the rules run.
/// </summary>
/// <remarks>There is hardly ever more than one, which makes a small array faster than any map.</remarks>
internal sealed class AnswerTable
{
    private readonly Lock gate = new();
    private ResponseInfo[] entries = new ResponseInfo[2];
    private int count;

    public bool HasPending
    {
        get
        {
            lock (gate)
            {
                for (var index = 0; index < count; index++)
                {
                    if (entries[index].ResponseMessage is null)
                        return true;
                }
                return false;
            }
        }
    }

    public bool TryGet(int counter, out ResponseInfo found)
    {
        lock (gate)
        {
            var index = IndexOf(counter);
            found = index < 0 ? default : entries[index];
            return index >= 0;
        }
    }

    public void Set(ResponseInfo entry)
    {
        lock (gate)
        {
            var index = IndexOf(entry.Counter);
            if (index < 0)
            {
                index = count++;
                if (count > entries.Length)
                    Array.Resize(ref entries, 2 * entries.Length);
            }
            entries[index] = entry;
        }
    }

    /// <summary>False when nobody waits for this answer, or no longer.</summary>
    public bool Answer(int counter, object message)
    {
        lock (gate)
        {
            var index = IndexOf(counter);
            if (index < 0 || entries[index].ResponseMessage is not null)
                return false;
            entries[index] = entries[index] with { ResponseMessage = message };
            return true;
        }
    }

    public ResponseInfo Remove(int counter)
    {
        lock (gate)
        {
            var index = IndexOf(counter);
            if (index < 0)
                return default;

            var removed = entries[index];
            count--;
            Array.Copy(entries, index + 1, entries, index, count - index);
            entries[count] = default;
            return removed;
        }
    }

    public void Clear()
    {
        lock (gate)
        {
            Array.Clear(entries, 0, count);
            count = 0;
        }
    }

    public ResponseInfo[] ToArray()
    {
        lock (gate)
            return entries[..count];
    }

    /// <summary>The wanted counter, or the next above all in the table if that is higher.</summary>
    public int FreeCounter(int wanted)
    {
        lock (gate)
        {
            for (var index = 0; index < count; index++)
                wanted = Math.Max(wanted, entries[index].Counter + 1);
            return wanted;
        }
    }

    private int IndexOf(int counter)
    {
        for (var index = 0; index < count; index++)
        {
            if (entries[index].Counter == counter)
                return index;
        }
        return -1;
    }
}
