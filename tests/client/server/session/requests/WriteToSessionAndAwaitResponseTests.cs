/*
 * Checks how a request written to the session finds its answer, both with one kind of answer and
 * with a success kind and a failure kind. Start joins the hub to the scripted session and runs the
 * request as a command; the tests then queue messages or close the session and let frames pass.
 * Answer goes round the session and dispatches through the hub itself.
 */
using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.session.commands;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class WriteToSessionAndAwaitResponseTests : SessionTest
{
    [Test]
    public void It_waits_for_the_answer_that_its_filter_accepts()
    {
        var request = Start(new WriteToSessionAndAwaitResponse<DigestSalt>(Hub, "question", salt => salt.Salt == "ours"));

        Session.Incoming.Enqueue(new DigestSalt { Salt = "another's" });
        // The accepted answer below needs a single frame, so three are ample for the refused one
        // to be read while the request goes on waiting.
        Host.RunFrames(3);
        Assert.That(request.Completed, Is.False);
        Session.Incoming.Enqueue(new DigestSalt { Salt = "ours" });
        Host.RunFrames(1);

        Assert.That(Session.Written, Is.EqualTo(new[] { "question" }));
        Assert.That(request is { Completed: true, Response.Salt: "ours" } && request.Status().Succeeded);
    }

    [Test]
    public void An_offline_answer_completes_it_in_its_first_step()
    {
        Hub.AddListener<RequestedUsername>(Answer);
        var request = new WriteToSessionAndAwaitResponse<DigestSalt>(Hub, new RequestedUsername(), dispatchOffline: true);

        // The hub has no session here, and the enumerator is stepped by hand. The listener
        // dispatches its answer while this first MoveNext is still running, so the request has to
        // be listening before it dispatches its own message.
        Assert.That(request.MoveNext(), Is.False);
        Assert.That(request.Response?.Salt, Is.EqualTo("answer"));
    }

    [Test]
    public void The_end_of_the_session_is_its_failure()
    {
        var request = Start(new WriteToSessionAndAwaitResponse<DigestSalt>(Hub, "question"));

        Session.Close(DisconnectReasons.Timeout);
        Host.RunFrames(1);

        Assert.That(request.Completed);
        Assert.That(request.Status() is { Code: CoreErrors.UNEXPECTED_EXCEPTION, Exception.Message: "Disconnected. Reason: Timeout" });
    }

    [Test]
    public void An_answer_after_the_time_limit_changes_nothing()
    {
        var single = new WriteToSessionAndAwaitResponse<DigestSalt>(Hub, "question");
        var either = new WriteToSessionAndAwaitResponse<DigestSalt, AuthenticationFailed>(Hub, "question");
        // Start initializes the hub, so the second request goes to Execute directly and the hub is
        // not initialized twice.
        Start(single.InterruptAfter(1));
        CommandUtil.Execute(either.InterruptAfter(1));
        Host.RunSeconds(2);

        Answer();

        Assert.That((single.Response, single.Status().Code), Is.EqualTo(((DigestSalt?)null, CoreErrors.GENERIC_INTERRUPTION)));
        Assert.That(either.ResponseResult, Is.EqualTo(SessionResponseResult.NONE));
    }

    /// <summary>
    /// The words are queued before a single frame runs. With "yes no" the failure replaces the
    /// success of the same frame, with "yes end" the closed session outweighs the queued "yes", and
    /// "stray" is a DigestSalt that the filter refuses, so the request stays open.
    /// </summary>
    [TestCase("yes", SessionResponseResult.Success)]
    [TestCase("no", SessionResponseResult.Failure)]
    [TestCase("yes no", SessionResponseResult.Failure)]
    [TestCase("no yes", SessionResponseResult.Success)]
    [TestCase("yes end", SessionResponseResult.Error)]
    [TestCase("stray", SessionResponseResult.NONE)]
    public void Of_two_kinds_of_answer_the_last_counts(string words, SessionResponseResult result)
    {
        var request = Start(new WriteToSessionAndAwaitResponse<DigestSalt, AuthenticationFailed>(Hub, "question", salt => salt.Salt == "yes"));

        foreach (var word in words.Split(' '))
        {
            if (word == "end")
                Session.Close(DisconnectReasons.Error);
            else
                Session.Incoming.Enqueue(word == "no" ? new AuthenticationFailed() : new DigestSalt { Salt = word });
        }
        Host.RunFrames(1);

        Assert.That((request.ResponseResult, request.Completed), Is.EqualTo((result, result != SessionResponseResult.NONE)));
        Assert.That(request.ErrorInfo.Failed, Is.EqualTo(result == SessionResponseResult.Error));
    }

    /// <summary>
    /// Initialize comes first, so that the session is in place when the request writes its message.
    /// </summary>
    private T Start<T>(T request) where T : IEnumerator
    {
        Hub.Initialize(Session);
        CommandUtil.Execute(request);
        return request;
    }

    private void Answer() => Hub.DispatchOfflineMessage(new DigestSalt { Salt = "answer" }, sanitize: false);
}
