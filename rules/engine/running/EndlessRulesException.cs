namespace Vesk;

/// <summary>The rules ran on and on without a wait.</summary>
public sealed class EndlessRulesException(MatchThread thread) : Exception(
    $"{thread.DebugInfo()} took {MatchThread.MaxStepsOfOneRun} steps in one run: it probably loops without end.");
