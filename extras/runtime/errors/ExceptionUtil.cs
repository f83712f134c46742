using System.Net.Sockets;
using System.Text;
using Stage;
using zyv.core.networking;

namespace zyv.core;

/// <summary>Tells what an exception is about, and logs those of connections and of worker threads so that they can be read.</summary>
public static class ExceptionUtil
{
    public const int ERROR_DISK_FULL = 112;
    public const int ERROR_HANDLE_DISK_FULL = 39;

    private const int NoSpaceLeftOnUnix = 28;

    /// <summary>The exception itself or the first of that type within it.</summary>
    public static T? GetInnerExceptionOfType<T>(Exception? e) where T : Exception
    {
        for (var inner = Flat(e); inner is not null; inner = inner.InnerException)
        {
            if (inner is T found)
                return found;
        }
        return null;
    }

    /// <summary>The part of the code that the system gave.</summary>
    public static bool GetHResultCode(Exception e, out int errorCode)
    {
        errorCode = e.HResult & 0xFFFF;
        return true;
    }

    /// <remarks>Codes of Windows come with the highest bit set; other systems give their own as they are.</remarks>
    public static bool IsOutOfDiskError(Exception e) => e.HResult < 0
        ? GetHResultCode(e, out var code) && code is ERROR_DISK_FULL or ERROR_HANDLE_DISK_FULL
        : e.HResult == NoSpaceLeftOnUnix;

    /// <summary>A connection that we closed ourselves is no error.</summary>
    public static void LogNetworkException(Exception e, bool networkFailureAsWarning)
    {
        if (GetInnerExceptionOfType<SocketException>(e) is { } socket)
            LogSocketException(socket, networkFailureAsWarning);
        else if (e is AggregateException aggregate)
        {
            if (!aggregate.Flatten().InnerExceptions.Any(inner => inner is ObjectDisposedException))
                LogAggregateException(aggregate);
        }
        else if (e is not ObjectDisposedException)
            Log.Exception(e);
    }

    public static void LogAggregateException(AggregateException e)
    {
        e = e.Flatten();
        var text = new StringBuilder($"{e.GetType().Name}: {e.Message}");
        foreach (var outermost in e.InnerExceptions)
        {
            for (var inner = outermost; inner is not null; inner = inner.InnerException)
                text.Append($"\n\n{inner.GetType().Name}: {inner.Message}");
        }
        Log.Error($"{text}\n\n{e.StackTrace}");
    }

    private static void LogSocketException(SocketException exception, bool networkFailureAsWarning)
    {
        var code = exception.SocketErrorCode;
        var text = $"{exception}\nCode:{code}";
        if ((networkFailureAsWarning && code.IsNetworkConnectionRelated()) || code.IsInterruptError())
            Log.Warning(text);
        else
            Log.Error(text);
    }

    private static Exception? Flat(Exception? e) => e is AggregateException aggregate ? aggregate.Flatten() : e;
}
