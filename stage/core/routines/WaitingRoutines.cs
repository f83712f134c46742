namespace Stage;

/// <summary>A list that a pass can empty while routines join it anew. Two buffers take turns, so that no frame allocates.</summary>
internal sealed class WaitingRoutines
{
    private List<Routine> waiting = [];
    private List<Routine> taken = [];

    public void Add(Routine routine) => waiting.Add(routine);

    public List<Routine> TakeAll()
    {
        taken.Clear();
        (waiting, taken) = (taken, waiting);
        return taken;
    }
}
