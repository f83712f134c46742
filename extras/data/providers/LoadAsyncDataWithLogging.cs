using System.Collections;
using Stage;
using zyv.core.commands;

namespace zyv.core.data;

/// <summary>A <see cref="LoadAsyncData"/> that notes in the log, now and then, which sources it still waits for.</summary>
public sealed class LoadAsyncDataWithLogging : Command
{
    private readonly float logInterval;
    private readonly HashSet<IAsyncData> datas;
    private readonly LoadAsyncData load;
    private float? lastLog;

    /// <param name="logInterval">In seconds; with 0 nothing is logged.</param>
    /// <param name="datas">Each is asked once.</param>
    public LoadAsyncDataWithLogging(float logInterval, params IEnumerable<IAsyncData> datas)
    {
        this.logInterval = logInterval;
        this.datas = [.. datas];
        load = new LoadAsyncData(this.datas);
    }

    public int Total => load.Total;

    public int Remaining => load.Remaining;

    protected override IEnumerator execute()
    {
        using (load)
        {
            CommandUtil.Execute(load);
            while (!load.Completed)
            {
                if (logInterval > 0)
                    LogIfDue();
                yield return null;
            }
        }
    }

    private void LogIfDue()
    {
        lastLog ??= Clock.UnscaledTime;
        if (!Clock.HasReached(lastLog.Value + logInterval, Clock.UnscaledTime))
            return;

        lastLog = Clock.UnscaledTime;
        datas.RemoveWhere(static source => source.Initialized);
        if (datas.Count > 0)
            Log.Info($"Still waiting for {string.Join(", ", datas.Select(static source => source.GetType().Name))}");
    }
}
