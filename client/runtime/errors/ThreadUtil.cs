using Stage;

namespace zyv.core;

/// <summary>Logs the exception that ends a thread and with it the program, so that its last line says why.</summary>
public static class ThreadUtil
{
    public static void AddUnhandledExceptionHandling()
    {
        RemoveUnhandledExceptionHandling();
        AppDomain.CurrentDomain.UnhandledException += LogException;
    }

    public static void RemoveUnhandledExceptionHandling() => AppDomain.CurrentDomain.UnhandledException -= LogException;

    private static void LogException(object sender, UnhandledExceptionEventArgs args)
    {
        if (args.ExceptionObject is Exception exception)
            Log.Exception(exception);
    }
}
