/*
 * Checks that state kept in static members ends with its host, and that errors logged by the rules
 * reach the engine's log. The first test fills those places, replaces the host, and expects them
 * empty.
 */
using Stage.Drawing;
using vorn.src.preferences;
using zyv.core;
using zyv.core.audio;
using zyv.core.commands;
using zyv.core.events;
using zyv.core.settings.config.definitions;
using RulesRunner = Utils.commands.CommandUtil;

namespace Tests.runtime.startup;

public sealed class ClientStartUpTests : ClientTest
{
    [Test]
    public void A_new_host_inherits_nothing_from_the_one_before()
    {
        Managers.Add(new EventDispatcher());
        Managers.Add(new GameManagers());
        // Created but not executed, so the registry has to forget such commands too. KeepAlive
        // below stops the collector from removing it early and emptying the registry by itself.
        var neverStarted = new Noop();
        CommandUtil.Execute(new Until(() => false));
        RulesRunner.Paused = true;
        DefineAgreement();
        AudioUtil.Play("", null);

        Host.Dispose();
        using var next = new HeadlessHost();

        Assert.That(Finder.TryFind<CommandExecutor>(), Is.Null);
        Assert.That(EventDispatcher.Instance, Is.Null);
        Assert.That(GameManagers.Get, Throws.InvalidOperationException);
        Assert.That(CommandRegistry.GetAllCommands(), Is.Empty);
        Assert.That(RulesRunner.Paused, Is.False);
        Assert.That(AudioUtil.Initialized, Is.False);
        Assert.That(Prefs.EulaAgreementUrl, Is.Null);
        // The address is null again, so this really defines the same name a second time, which
        // must not clash with the first definition.
        Assert.That(DefineAgreement, Throws.Nothing);
        GC.KeepAlive(neverStarted);

        static void DefineAgreement() => Prefs.EulaAgreementUrl ??= new StringConfigDefinition("EulaAgreementUrl", "https://eula.invalid");
    }

    [Test]
    public void What_the_rules_log_arrives_in_the_engines_log()
    {
        Logging.Debug.LogError("cards are missing");
        Assert.That(Logged, Is.EqualTo(["Error: cards are missing"]));
    }
}
