/*
 * Collects the active scene, the latency if a status provider is found, and the running and
 * pending commands into one text. Describing an error mustn't raise another, so failures become
 * part of the text.
 */
using System.Text;
using Stage;
using zyv.core.commands;
using zyv.core.networking;

namespace zyv.core;

/// <summary>Says in a few lines what the client is doing, for those who will look for the cause of an error.</summary>
internal static class ErrorContext
{
    /// <summary>
    /// ClientErrorReporter calls this at most once a frame, and the errors handled in that frame
    /// share the result.
    /// </summary>
    public static string Describe()
    {
        var text = new StringBuilder();
        try
        {
            text.Append($"Active Scene: {Scenes.ActiveName}\n");
            if (Finder.TryFind<NetworkStatusProvider>(out var network))
                text.Append(DescribeLatency(network));
            text.Append($"\nRunning Commands: {string.Join('\n', CommandRegistry.GetRunningCommands())}\n");
            text.Append($"\nPending Commands: {string.Join('\n', CommandRegistry.GetPendingCommands())}\n");
        }
        catch (Exception exception)
        {
            // Added to the same builder, so the lines gathered before the failure are kept.
            text.Append($"Exception thrown while collecting metadata:\n{exception.Message}\n\n{exception.StackTrace}");
        }
        return text.ToString();
    }

    private static string DescribeLatency(NetworkStatusProvider network)
    {
        // Caught here and not left to Describe, whose own catch would skip the commands that
        // follow.
        try
        {
            return $"Latency Average: {network.LatencyAverage}\n";
        }
        catch (Exception)
        {
            return "Latency Average: Not connected\n";
        }
    }
}
