using System.Collections;
using zyv.core.commands;
using zyv.core.networking;

namespace zyv.core.obb;

/// <summary>Looks at the expansion file until it is known how it stands, however long the server can't be reached.</summary>
/// <param name="retryThreshold">From so many failures on, at most 10, each is told to <paramref name="retryCallback"/>.</param>
/// <param name="retryCallback">Also hears of the end once it has heard of a failure.</param>
public sealed class AssertObbCommand(
    string url, string outPath, int retryThreshold, Action<ErrorInfo>? retryCallback, CertificateValidator? remoteCallback, bool validateChecksum)
    : FailableCommand
{
    private readonly int retryThreshold = Math.Min(retryThreshold, Obb.HighestRetryThreshold);

    public bool Success => Status().Succeeded;

    protected override IEnumerator execute()
    {
        for (var retryCount = 0; ;)
        {
            var look = new AssertObbRepeatableCommand(url, outPath, remoteCallback, validateChecksum);
            foreach (var wait in look)
                yield return wait;
            Outcome = look.Status();

            var isFinal = Outcome.Succeeded || AssertObbErrorCodes.Is_Terminal_Error(Outcome);
            if (!isFinal)
                retryCount++;
            if (retryCount >= retryThreshold)
                Obb.Tell(retryCallback, Outcome);
            if (isFinal)
                yield break;
            yield return Wait.RealSeconds(Obb.RetryDelay);
        }
    }
}
