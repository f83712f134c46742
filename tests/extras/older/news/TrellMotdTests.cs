/*
 * Checks when the message of the day is requested and how the answers are stored. Requests go into
 * a scripted session that keeps what was written, and answers are put into its incoming queue, to
 * be handled as frames run.
 */
using localization;
using vorn.src.menus;
using zyv.core.trellServer;

namespace Tests.Older;

public sealed class TrellMotdTests : SessionTest
{
    private TrellMotd motd = null!;

    [SetUp]
    public void MakeProvider() => motd = Managers.Add(new TrellMotd());

    [Test]
    public void It_asks_once_until_the_server_answers_or_hangs_up()
    {
        Host.RunFrames();
        motd.Request();
        Assert.That(Session.Written, Is.Empty, "Without a session there is nobody to ask.");

        Hub.Initialize(Session);
        motd.Request();
        motd.Request();
        // Two calls make one message, since the first is still unanswered.
        Assert.That(Session.Written, Has.One.Items.And.All.TypeOf<GetMotd>());

        Session.Close(TrellSession.DisconnectReasons.Error);
        Host.RunFrames(2);
        var next = new ScriptedSession();
        Hub.Initialize(next);
        // The first session closed without answering, so asking again on the new one must write
        // again.
        motd.Request();
        next.Incoming.Enqueue(new Motd { Title = new TextBundle { Bundle = new() { ["en_US"] = "Good morning" } }, Message = new TextBundle { Token = "The clock is wound." } });
        Host.RunFrames(2);
        // The title is taken from its English bundle; the body has a token without a bundle and
        // shows the token itself.
        Assert.That((motd.Initialized, motd.Title, motd.Body), Is.EqualTo((true, "Good morning", "The clock is wound.")));

        motd.Request();
        // After an answer a further request writes nothing.
        Assert.That(next.Written, Has.One.Items);
    }

    [Test]
    public void A_day_without_a_message_is_an_answer_too()
    {
        Hub.Initialize(Session);
        Host.RunFrames();
        motd.Request();
        Session.Incoming.Enqueue(new NoMotdSet());
        Host.RunFrames(2);
        Assert.That((motd.Initialized, motd.Title, motd.Body), Is.EqualTo((true, "", "")));
    }
}
