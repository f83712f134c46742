/*
 * Checks how links made with ThenMaybe, OrElse, OrHandleError and the validators pass a status
 * along. Two static tables hold the kinds of link, each as a function that hangs its link on a
 * given first command, and both tables are run twice, once after a success and once after a
 * failure. Run drives the finished chain for a few frames and returns its status. Meanwhile the
 * links write what they did into Happened, which the tests compare with the expected text.
 */
using System.Collections;
using zyv.core;
using zyv.core.commands;
using zyv.core.errorInfo;

namespace Tests.Runtime.Commands.Decorators;

/// <summary>Also shows that lambdas find their overload: a call with the wrong one would drop a routine without running it.</summary>
public sealed class OutcomeChainTests : ClientTest
{
    /// <summary>
    /// Its code turns up again in expected texts such as "else 900952", which shows that a fallback
    /// is given the failure of the first command. Its exception is what the exception tests throw.
    /// </summary>
    private static readonly ErrorInfo lost = new() { Code = 900952, Exception = new InvalidOperationException("Lost.") };
    /// <summary>
    /// The failure of the follow-ups. It differs from the one above, so a status shows which of the
    /// two commands it came from.
    /// </summary>
    private static readonly ErrorInfo offline = CoreErrors.GENERIC_DISCONNECTED;

    /// <summary>
    /// A case source has to be static, so each function is handed the running test as an argument.
    /// After a success the status is that of the link: NONE for a function or a plain routine,
    /// offline for a failing command. The made routine gives "then, True" because its null only
    /// pauses between the two notes.
    /// </summary>
    private static readonly TestCaseData[] Continuations =
    [
        Case("function", (first, test) => first.ThenMaybe(() => test.Note("then")), ErrorInfo.NONE),
        Case("function of the command", (first, test) => first.ThenMaybe(done => test.Note($"then {done.Completed}")), ErrorInfo.NONE, "then True"),
        Case("routine", (first, test) => first.ThenMaybe(test.Steps("then")), ErrorInfo.NONE),
        Case("made routine", (first, test) => first.ThenMaybe(done => test.Steps("then", null, $"{done.Completed}")), ErrorInfo.NONE, "then, True"),
        Case("routine of a plain lambda", (first, test) => first.ThenMaybe(() => test.Steps("then").AsCommand()), ErrorInfo.NONE),
        Case("failing command of a plain lambda", (first, test) => first.ThenMaybe(() => test.Fails("then")), offline),
        Case("failing command", (first, test) => first.ThenMaybe(test.Fails("then")), offline),
        Case("made failing command", (first, test) => first.ThenMaybe(done => test.Fails($"then {done.Completed}")), offline, "then True"),
    ];

    /// <summary>
    /// The status depends on how the fallback is handed over: a failing command that is passed
    /// ready-made still leaves NONE, while one returned by a lambda leaves offline.
    /// </summary>
    private static readonly TestCaseData[] Fallbacks =
    [
        Case("function", (first, test) => first.OrElse(() => test.Note("else")), ErrorInfo.NONE, "else"),
        Case("function of the failure", (first, test) => first.OrElse(failure => test.Note($"else {failure.Code}")), ErrorInfo.NONE, "else 900952"),
        Case("routine", (first, test) => first.OrElse(test.Steps("else")), ErrorInfo.NONE, "else"),
        Case("failing command", (first, test) => first.OrElse(test.Fails("else")), ErrorInfo.NONE, "else"),
        Case("made routine", (first, test) => first.OrElse(failure => test.Steps($"else {failure.Code}", null)), ErrorInfo.NONE, "else 900952"),
        Case("made failing command", (first, test) => first.OrElse(failure => test.Fails($"else {failure.Code}")), offline, "else 900952"),
        Case("routine of a plain lambda", (first, test) => first.OrElse(() => test.Steps("else")), ErrorInfo.NONE, "else"),
        Case("failing command of a plain lambda", (first, test) => first.OrElse(() => test.Fails("else")), offline, "else"),
        Case("handler", (first, test) => first.OrHandleError(new Handler(test)), ErrorInfo.NONE, "handled 900952"),
    ];

    [TestCaseSource(nameof(Continuations))]
    public void After_a_success_the_chain_goes_on_in_the_same_frame(
        Func<Ends, OutcomeChainTests, IFailable> chain, ErrorInfo status, string happened)
    {
        Assert.That(Run(chain(new Ends(ErrorInfo.NONE, frames: 1), this)), Is.EqualTo(status));
        Assert.That(TakeHappened(), Is.EqualTo(happened));
    }

    /// <summary>
    /// Status and text describe the run after a success and go unused here, because each link has
    /// to be skipped and the first failure has to come out unchanged.
    /// </summary>
    [TestCaseSource(nameof(Continuations))]
    public void A_failure_passes_all_that_follows(Func<Ends, OutcomeChainTests, IFailable> chain, ErrorInfo status, string happened)
    {
        Assert.That(Run(chain(new Ends(lost, frames: 1), this)), Is.EqualTo(lost));
        Assert.That(Happened, Is.Empty);
    }

    [TestCaseSource(nameof(Fallbacks))]
    public void A_failure_is_made_up_for(Func<Ends, OutcomeChainTests, IFailable> chain, ErrorInfo status, string happened)
    {
        Assert.That(Run(chain(new Ends(lost, frames: 1), this)), Is.EqualTo(status));
        Assert.That(TakeHappened(), Is.EqualTo(happened));
    }

    [TestCaseSource(nameof(Fallbacks))]
    public void After_a_success_nothing_is_made_up_for(Func<Ends, OutcomeChainTests, IFailable> chain, ErrorInfo status, string happened)
    {
        Assert.That(Run(chain(new Ends(ErrorInfo.NONE, frames: 1), this)), Is.EqualTo(ErrorInfo.NONE));
        Assert.That(Happened, Is.Empty);
    }

    [TestCase("in the command")]
    [TestCase("in what it yields")]
    [TestCase("in what follows")]
    public void An_exception_anywhere_becomes_a_failure_for_the_next_link(string where)
    {
        IEnumerator thrower = new AtomicAction(() => throw lost.Exception!);
        // The exception is raised by the guarded command itself, by a routine two levels down
        // after a pause, or by a later link whose first command succeeded.
        var chain = where switch
        {
            "in the command" => thrower.WithExceptionHandling(),
            "in what it yields" => Steps(null, Steps(thrower)).WithExceptionHandling(),
            _ => new Ends(ErrorInfo.NONE).ThenMaybe(thrower),
        };

        // Only the exception of lost is thrown, not its code, so the failure arrives with -1
        // instead of 900952. The ThenMaybe link must be passed over on the way to OrElse.
        Run(chain.ThenMaybe(() => Note("never")).OrElse(failure => Note($"{failure.Code} {failure.Exception!.Message}")));
        Assert.That(TakeHappened(), Is.EqualTo("-1 Lost."));
        Assert.That(Logged, Has.Exactly(1).StartsWith("Exception").And.Exactly(1).EndsWith("InvalidOperationException: Lost."));
    }

    [Test]
    public void A_chain_that_broke_on_an_exception_is_no_success()
    {
        // No OrElse follows, so the exception has to remain as the status. Nothing here needs a
        // frame, hence Execute alone completes the chain.
        var chain = new Ends(ErrorInfo.NONE).ThenMaybe(() => throw lost.Exception!);
        CommandUtil.Execute(chain);
        Assert.That((chain.Completed, chain.Status()), Is.EqualTo((true, (ErrorInfo)lost.Exception!)));
    }

    [Test]
    public void Validation_decides_alone_or_after_the_command_itself()
    {
        // Validate replaces the status of the command, so lost becomes NONE. AndValidate lets its
        // function decide only after a success: lost stays lost, and NONE becomes offline.
        var failed = new Ends(lost);
        var fine = new Ends(ErrorInfo.NONE);
        Assert.Multiple(() =>
        {
            Assert.That(Run(failed.Validate(_ => ErrorInfo.NONE)), Is.EqualTo(ErrorInfo.NONE));
            Assert.That(Run(failed.AndValidate(_ => offline)), Is.EqualTo(lost));
            Assert.That(Run(fine.AndValidate(_ => offline)), Is.EqualTo(offline));
        });
    }

    /// <summary>
    /// Three frames cover the longest chains of the tables, with one frame for the first command
    /// and one for a pause in the link. A chain that is still unfinished fails here instead of
    /// giving a halfway status.
    /// </summary>
    private ErrorInfo Run(IFailable command)
    {
        CommandUtil.Execute(command);
        Host.RunFrames(3);
        Assert.That(command.Completed);
        return command.Status();
    }

    private void Note(string text) => Happened.Add(text);

    /// <summary>
    /// Notes the text and then fails with offline, because Validate sets the status however the
    /// steps went.
    /// </summary>
    private IFailable Fails(string text) => Steps(text).AsCommand().Validate(_ => offline);

    private static TestCaseData Case(
        string name, Func<Ends, OutcomeChainTests, IFailable> chain, ErrorInfo status, string happened = "then") =>
        new TestCaseData(chain, status, happened).SetArgDisplayNames(name);

    private sealed class Handler(OutcomeChainTests test) : IHandleErrorInfo
    {
        public void Handle(ErrorInfo error) => test.Note($"handled {error.Code}");
    }
}
