/*
 * Checks what becomes of an answer given while the line is down. Books is the road for the match
 * frames: it notes the answers it passes on to the host and can drop or spoil frames either way.
 * Answer records the present table and question before it answers, Cut breaks the line, and Mend
 * restores it and waits for a table other than the recorded one. The tests then compare the
 * question now open and the noted answers with what was recorded, so Answer has to come before
 * Mend, AssertAsked and any look at Answers.
 */
using System.Collections.Concurrent;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Services;
using Stage.Drawing;
using tricks.match;
using tricks.vesk;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.selection;

namespace Tests;

/// <summary>A card that was accepted during a break is played once the break is over, however long it was. But it is played once, and only for that question.</summary>
public sealed class UnheardAnswerTests : OnlineMatchTest
{
    private const string Declined = " declined";

    private Books books = null!;
    private VeskOnlineMatch lost = null!;
    /// <summary>
    /// The counter of the question, by which answers are told apart. Answers given to other
    /// questions, such as those on the way to the wanted kind, don't count.
    /// </summary>
    private int question;

    /// <summary>What the player has answered to <see cref="question"/>, as often as the host has heard it.</summary>
    private IEnumerable<EntityID?> Answers => books.Answers.Where(answer => answer.counter == question)
        .Select(static answer => ((EntityListTargetResponse)answer.selection!.targetResponses.Single()).EntityList.SingleOrDefault());

    /// <summary>
    /// Needs an open offer and throws without one, so it is read after a choice has been reached.
    /// </summary>
    private static int QuestionNow => Selection.Get().OfferMessage!.Counter;

    /// <summary>
    /// A new road for each test starts with no answers noted and every flag off, and it is in place
    /// before anyone sits down.
    /// </summary>
    [SetUp]
    public void KeepBooks() => Services.Reroute("match", books = new Books());

    [Test]
    public void The_next_table_gives_it_unless_only_its_confirmation_was_lost(
        [Values(TricksPickerKinds.PickLeadCard, TricksPickerKinds.ReturnCardToDeckBottom, TricksPickerKinds.MayExchangeWithDecree, TricksPickerKinds.MayExchangeWithDecree + Declined)] string answer,
        [Values] bool hasHostHeardIt)
    {
        SitDown();
        PlayUntilAsked(answer.Replace(Declined, ""));
        // A declined question is answered with null. In the books an empty list also reads as
        // null, so the expected answers are then a single null and not an empty sequence.
        var card = answer.EndsWith(Declined) ? null : Game.Choice!.AvailableSelections[^1];
        // There are two ways to lose it. With a deaf player the answer gets through and only the
        // host's reply is missing; otherwise the line is cut first and the answer never leaves.
        books.IsPlayerDeaf = hasHostHeardIt;
        if (!hasHostHeardIt)
            Cut();
        Answer(card);
        Assert.That(Answers.Count(), Is.EqualTo(hasHostHeardIt ? 1 : 0));

        Cut();
        Host.RunSeconds(20);
        Mend();
        Assert.That(Game.RunToChoice());
        // A different question shows that the card was played; one entry in the books shows that
        // it wasn't sent twice.
        Assert.That(QuestionNow, Is.Not.EqualTo(question));
        Assert.That(Answers, Is.EqualTo([card]));
    }

    [Test]
    public void It_outlasts_a_second_break_that_swallows([Values("question", "answer")] string what)
    {
        SitDown();
        Cut();
        var card = Game.Choice!.AvailableSelections[^1];
        Answer(card);
        Host.RunSeconds(20);
        (books.SwallowsQuestions, books.SwallowsAnswers) = (what == "question", what == "answer");
        // The next table comes up with the trouble still on. Either it is never asked, or its
        // repeated answer vanishes on the way, so in both cases the books are empty and no choice
        // is offered.
        Mend();
        Host.RunSeconds(3);
        Assert.That((Answers, Game.Choice), Is.EqualTo((Array.Empty<EntityID>(), (IEntityListSelection?)null)));

        // Answer isn't called a second time, so the second table is noted here for Mend. The
        // question stays the one that was answered before the first break.
        lost = Table;
        Cut();
        Host.RunSeconds(20);
        (books.SwallowsQuestions, books.SwallowsAnswers) = (false, false);
        Mend();
        Assert.That(Game.RunToChoice());
        Assert.That(Answers, Is.EqualTo([card]));
    }

    [Test]
    public void Whoever_has_left_the_table_chooses_anew()
    {
        SitDown();
        Cut();
        Answer(Game.Choice!.AvailableSelections[^1]);
        Host.RunSeconds(40);
        Press("Not now");
        // The services are mended directly, since the helper expects the player to be still at the
        // lost table and waits for the next one.
        Services.Mend();
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Game.Run(new ZOVPlayTurnCommand(Session.GameID!, 0, ZOVMatchTypes.CasualType));
        AssertAsked(again: true);
    }

    [TestCase(5, false)]
    [TestCase(20, false)]
    [TestCase(20, true)]
    public void So_does_who_has_gone_on_at_another_device(int seconds, bool hasAnsweredThere)
    {
        SitDown();
        var second = Services.AddPeer(Mirabelle);
        Cut();
        Answer(Game.Choice!.AvailableSelections[^1]);
        // The second device sits down after the card was chosen here, and holds its question until
        // told to answer.
        using var elsewhere = second.Play(Session.GameID, answersAtOnce: false);
        Host.RunUntil(() => elsewhere.Request is not null);
        if (hasAnsweredThere)
            elsewhere.Answer();
        Host.RunSeconds(seconds);
        Mend(hasSeat: false);
        // If the other device has answered, the game has moved on to another question and there is
        // nothing to choose again. If not, the same question returns, along with the message that
        // the choice was lost.
        AssertAsked(again: !hasAnsweredThere);
        Assert.That(Words.Contains("Your choice didn't get through. Please choose again"), Is.EqualTo(!hasAnsweredThere));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Pictures.Keep($"lost-answer-{seconds}", Host);
        if (hasAnsweredThere)
            Assert.That(books.Answers, Is.Empty);
    }

    [Test]
    public void So_does_whose_answer_the_host_has_confirmed_but_not_accepted()
    {
        SitDown();
        books.GarblesAnswers = true;
        // The host gets a frame with its first eight characters intact but empty contents, so it
        // can confirm the frame without having an answer in it.
        Answer(Game.Choice!.AvailableSelections[^1]);
        Cut();
        Host.RunSeconds(20);
        Mend();
        AssertAsked(again: true);
    }

    /// <summary>The table hasn't noticed yet that the line is dead.</summary>
    [TestCase(false, true, "You have given up this game.")]
    [TestCase(true, true, "You have given up this game.")]
    [TestCase(true, false, "Your answer may not have got through.")]
    public void A_resignation_is_told_as_done_only_once_it_was_heard(bool hasHostHeardIt, bool isServiceThere, string words)
    {
        SitDown();
        Game.Play(3);
        if (hasHostHeardIt)
            books.IsPlayerDeaf = true;
        else
            Services.Break(Fault.Slow, "match");
        // Without the list of games there is no finding out whether the resignation counted, so
        // the words stay cautious, although the game is over in this case too.
        if (!isServiceThere)
            Services.Refuse("getgames", 500);
        CommandUtil.Execute(new ZOVExitMatch(resign: true));
        Read(words);
        Assert.That(Services.IsPlaying(Mirabelle), Is.False);
        Game.TakeErrors();
    }

    /// <summary>And left to the player.</summary>
    private void AssertAsked(bool again)
    {
        Assert.That(Game.RunToChoice());
        // Three seconds in which nothing may answer on the player's behalf. If something did, the
        // question would have changed by the comparison below.
        Host.RunSeconds(3);
        Assert.That(QuestionNow == question, Is.EqualTo(again));
        Game.TakeErrors();
    }

    private void Answer(EntityID? card)
    {
        (lost, question) = (Table, QuestionNow);
        Game.Answer(card);
        Host.RunSeconds(1);
    }

    private void Cut()
    {
        Services.Break(Fault.Cut);
        Services.Break(Fault.Refusing);
    }

    /// <summary>And awaits the next table.</summary>
    private void Mend(bool hasSeat = true)
    {
        // The break alone must not replace the table. Hearing is restored before the services, or
        // the next table would get no frames.
        Assert.That(Table, Is.SameAs(lost));
        books.IsPlayerDeaf = false;
        Services.Mend();
        if (!hasSeat)
        {
            Game.RunUntil(() => Words.Any(static words => words.Contains("signed in on another device")));
            Press("Back to the table");
        }
        // A table must be there and differ from the lost one; having none in between doesn't end
        // the wait.
        Game.RunUntil(() => Table is { } table && table != lost);
        Host.RunSeconds(1);
        Game.TakeErrors();
    }

    private void PlayUntilAsked(string kind)
    {
        // Ends at the wanted kind, or when no further choice comes.
        while (Game.RunToChoice() && Game.Choice!.Kind != kind)
        {
            var cards = Game.Choice.AvailableSelections;
            // The first card of rank 3 or 5 is preferred: of the ranks 7, 5 and 3 offered in this
            // order, the 5 is played. Without such a card it is the first one offered.
            Game.Answer(cards.FirstOrDefault(static card => TricksEntities.Find()[card].GetOne<CardData>().Rank is 3 or 5) ?? cards[0]);
        }
    }

    /// <summary>A road that notes what the host hears.</summary>
    private sealed class Books : IRoad
    {
        /// <summary>
        /// Frames may pass on another thread than the one the test reads from, hence the concurrent
        /// queue and the volatile flags.
        /// </summary>
        private readonly ConcurrentQueue<SelectionWithTargets> answers = [];

        public IReadOnlyCollection<SelectionWithTargets> Answers => answers;

        public volatile bool IsPlayerDeaf;
        public volatile bool SwallowsQuestions;
        public volatile bool SwallowsAnswers;
        public volatile bool GarblesAnswers;

        /// <summary>
        /// Deafness drops every frame to the player, while swallowing questions drops just those
        /// that name the request type.
        /// </summary>
        public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame) =>
            IsPlayerDeaf || (SwallowsQuestions && frame.Contains(nameof(SelectionWithTargetsRequired))) ? [] : [(frame, TimeSpan.Zero)];

        public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame)
        {
            // Frames that don't begin with a digit pass unread. For the others the contents start
            // after eight characters, and anything but an answer is passed on without being noted.
            if (char.IsAsciiDigit(frame[0]) && JSON.Deserialize(frame[8..]) is SelectionWithTargets answer)
            {
                if (SwallowsAnswers)
                    return [];
                // "12345678{...}" goes out as "12345678{}". Swallowed and garbled answers return
                // before the queue is reached, so they are not counted as heard.
                if (GarblesAnswers)
                    return [(frame[..8] + "{}", TimeSpan.Zero)];
                answers.Enqueue(answer);
            }
            return [(frame, TimeSpan.Zero)];
        }
    }
}
