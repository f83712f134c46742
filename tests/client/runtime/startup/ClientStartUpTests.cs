using Stage.Drawing;
using zyv.core;
using zyv.core.commands;
using zyv.core.events;
using RulesRunner = Utils.commands.CommandUtil;

namespace Tests.runtime.startup;

public sealed class ClientStartUpTests : ClientTest
{
    [Test]
    public void A_new_host_inherits_nothing_from_the_one_before()
    {
        Managers.Add(new EventDispatcher());
        Managers.Add(new GameManagers());
        var neverStarted = new Noop();
        CommandUtil.Execute(new Until(() => false));
        RulesRunner.Paused = true;

        Host.Dispose();
        using var next = new HeadlessHost();

        Assert.That(Finder.TryFind<CommandExecutor>(), Is.Null);
        Assert.That(EventDispatcher.Instance, Is.Null);
        Assert.That(GameManagers.Get, Throws.InvalidOperationException);
        Assert.That(CommandRegistry.GetAllCommands(), Is.Empty);
        Assert.That(RulesRunner.Paused, Is.False);
        GC.KeepAlive(neverStarted);
    }
}
