/*
 * Simulates a system short of memory and checks who is asked to free some, then checks when
 * FreeMemoryCommand completes for its different options. Both tests count frames, because part of
 * the work is finished only in later ones.
 */
using zyv.core;
using zyv.core.commands;

namespace Tests.runtime.diagnostics;

public sealed class MemoryTests : ClientTest
{
    [Test]
    public void Everybody_is_asked_once_for_memory_however_often_the_system_warns()
    {
        var watchdog = Managers.Add(new MemoryWatchdog());
        watchdog.OnMemoryWarningResolution += () =>
        {
            Happened.Add("asked");
            throw new InvalidOperationException("can't");
        };
        watchdog.OnPostMemoryWarning += _ => Happened.Add("done");
        Host.RunFrames(1);

        Host.RunOutOfMemory();
        // The second warning comes before a frame has run, so it adds no second "asked". The
        // exception of the first round is logged and doesn't keep "done" from following.
        Host.RunOutOfMemory();
        Host.RunFrames(2);
        Assert.That(TakeHappened(), Is.EqualTo("asked, done"));
        Assert.That(Logged, Is.EqualTo(new[] { "Exception: InvalidOperationException: can't" }));

        Host.RunOutOfMemory();
        Assert.That(TakeHappened(), Is.EqualTo("asked"));
    }

    [TestCase(FreeMemoryOptions.None, true, 0)]
    [TestCase(FreeMemoryOptions.GarbageCollect, true, 0)]
    [TestCase(FreeMemoryOptions.UnloadUnusedResources, false, 0)]
    [TestCase(FreeMemoryOptions.UnloadUnusedResources | FreeMemoryOptions.GarbageCollect, false, 1)]
    public void Memory_is_freed_at_once_unless_assets_are_to_go(FreeMemoryOptions options, bool atOnce, int warnings)
    {
        var command = new FreeMemoryCommand(options);
        CommandUtil.Execute(command);
        // Only the options that unload resources need frames to complete; asking for garbage
        // collection as well then adds one log entry.
        Assert.That(command.Completed, Is.EqualTo(atOnce));
        Host.RunFrames(2);
        Assert.That(command.Completed);
        Assert.That(Logged.Count(), Is.EqualTo(warnings));
    }
}
