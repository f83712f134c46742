using zyv.core.match;

namespace Tests;

/// <summary>Writes on another thread, as the real game does, but not before the test lets it.</summary>
internal sealed class HeldWriter : IDisposable
{
    private readonly TaskCompletionSource gate = new();
    private Task latest = Task.CompletedTask;

    public HeldWriter(SaveMetaDataProvider saves) => saves.StartWriter = write =>
    {
        Passes++;
        return latest = gate.Task.ContinueWith(_ => write(), TaskScheduler.Default);
    };

    public int Passes { get; private set; }

    /// <summary>Waits for it: frames of the test take no time, so the thread could never keep up with them.</summary>
    public bool HasEnded => latest.Wait(TimeSpan.FromMinutes(1));

    public void Release() => gate.TrySetResult();

    /// <summary>For a main thread that is about to wait for the writer.</summary>
    public void ReleaseSoon() => Task.Delay(20).ContinueWith(_ => Release(), TaskScheduler.Default);

    public void Dispose() => Release();
}
