using System.Collections;
using Utils.commands;

namespace Vesk;

/// <summary>Steps what goes on beside the rules, above all the decisions of computer players.</summary>
public interface IRoutineRunner
{
    /// <summary>Whether routines may step while the rules run, so that they need their own copy of what they read.</summary>
    bool RunsBesideTheRules { get; }

    /// <summary>Takes the routine on. It is called in the midst of the rules, on whichever thread runs them.</summary>
    void Execute(IEnumerator routine);

    /// <summary>
    /// The rules went on without a call of the host, as when a time runs out, and stand again. A runner that steps by a
    /// clock or by frames has nothing to do.
    /// </summary>
    void CatchUp() { }
}

/// <summary>The runner of a game that people watch: a step every 10 ms, none while a save is written.</summary>
public sealed class TimedRunner : IRoutineRunner
{
    public static readonly TimedRunner Instance = new();

    private TimedRunner() { }

    public bool RunsBesideTheRules => true;
    public void Execute(IEnumerator routine) => CommandUtil.Execute(routine);
}
