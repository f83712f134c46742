/*
 * Checks the way out of the application. An ExitApplication command asks the endorser's
 * subscribers, who may deny it, unless it is forced, and before the end the quit handlers get
 * their turn. Guard plays both parts and counts its calls, so the tests can tell how often it was
 * asked and how often it was told.
 */
using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;

namespace Tests;

public sealed class ExitApplicationTests : ClientTest
{
    private Guard guard = null!;

    [SetUp]
    public void AddServices()
    {
        Managers.Add(new ExitApplicationControl());
        guard = Managers.Add(new Guard());
        Managers.Add(new ExitApplicationEndorser()).Subscribe(guard);
    }

    /// <summary>
    /// The last case is forced while the guard would refuse: it is not even asked, and the
    /// application quits.
    /// </summary>
    [TestCase(false, false, 1, true)]
    [TestCase(false, true, 1, false)]
    [TestCase(true, true, 0, true)]
    public void It_asks_once_unless_it_is_forced(bool forced, bool refuses, int questions, bool quits)
    {
        guard.Refuses = refuses;
        CommandUtil.Execute(new ExitApplication(forced));
        Host.RunFrames(20);

        Assert.That((guard.Questions, Host.HasQuit), Is.EqualTo((questions, quits)));
    }

    [Test]
    public void Together_with_the_button_of_the_window_it_tells_of_the_end_once()
    {
        // Quits in two ways, one straight after the other; the handlers must still hear of it
        // once.
        Host.Quit();
        CommandUtil.Execute(new ExitApplication());
        Host.RunUntil(() => Host.HasQuit);

        Assert.That(guard.Farewells, Is.EqualTo(1));
    }

    private sealed class Guard : Component, IRequestHandler<ExitApplicationRequest>, IBlockingApplicationQuitHandler
    {
        public bool Refuses { get; set; }

        public int Questions { get; private set; }

        public int Farewells { get; private set; }

        public IEnumerator Handle(ExitApplicationRequest request)
        {
            Questions++;
            request.Denied = Refuses;
            yield break;
        }

        public Command HandleBlockingApplicationQuit()
        {
            Farewells++;
            // Makes the farewell last a while, so that the second way of quitting can fall into
            // the first.
            return new zyv.core.commands.Wait(0.2f);
        }
    }
}
