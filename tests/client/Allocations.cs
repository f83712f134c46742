namespace Tests;

public static class Allocations
{
    /// <summary>The bytes that an action allocates once it has made its buffers.</summary>
    public static long Of(Action action)
    {
        action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
