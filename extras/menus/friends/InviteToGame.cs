using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using System.Collections;

namespace ravirorade.menus.commands;

/// <summary>The place for an invitation into a running game. No service takes one yet, so it always fails.</summary>
public sealed class InviteToGame : FailableCommand
{
    public InviteToGame(AccountID accountID, string message) => Outcome = CoreErrors.UNEXPECTED_EXCEPTION;

    protected override IEnumerator execute()
    {
        yield break;
    }
}
