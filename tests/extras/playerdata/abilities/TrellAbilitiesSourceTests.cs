/*
 * Tests TrellAbilitiesSource against a scripted server and the session hub that the base class
 * supplies. Each test gets a new source. Abilities reach it either as the server's answer to
 * "GetAllAbilitiesList", once FeedHub has opened a session, or as messages dispatched straight
 * into the hub. The tests then read the source's Data, through Known, and its Version.
 */
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.abilities;
using zyv.core.abilities.messages;
using zyv.core.cacheableMessages;
using zyv.core.cacheableMessages.messages;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class TrellAbilitiesSourceTests : SessionServerTest
{
    private static readonly AbilityID fly = new("00000000-0000-0000-0000-000000000001");
    private static readonly AbilityID hide = new("00000000-0000-0000-0000-000000000002");

    private TrellAbilitiesSource source = null!;

    /// <summary>
    /// Sorted by name, so that the assertions do not depend on the order of the dictionary. Reading
    /// it before the source is initialized throws, because Data does.
    /// </summary>
    private string Known => string.Join(", ", source.Data.Values.Select(ability => ability.GetAttribute(CoreAttributes.ScreenName).Value).Order());

    [SetUp]
    public void MakeSource() => source = new TrellAbilitiesSource(Hub, new PlayerDataFactory());

    [Test]
    public void Once_asked_for_they_come_with_every_session()
    {
        // The third ability repeats the ID of the first. The first one stands, so "Again" does not
        // show up in Known, and the duplicate is logged.
        Server.On("GetAllAbilitiesList", (session, _) => session.Send(new AllAbilitiesFound { Abilities = [Ability(fly, "Fly"), Ability(hide, "Hide"), Ability(fly, "Again")] }));
        // There is no session yet, so the request neither fails nor loads anything; it is
        // remembered and goes out once FeedHub opens a session.
        source.Request();
        Assert.That(() => source.Data, Throws.InvalidOperationException.With.Message.EqualTo("Not Initialized!"));

        FeedHub();
        Await(() => source.Initialized);
        Assert.That(Known, Is.EqualTo("Fly, Hide"));
        Assert.That(Logged, Has.One.Contains($"Duplicate abilityID: {fly}"));

        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !source.Initialized);
        // Request is not called again after the logout: the one earlier call is enough for the new
        // session to hear the question once.
        var served = FeedHub();
        Await(() => source.Initialized);
        Assert.That(served.Heard, Has.One.Contains("GetAllAbilitiesList"));
    }

    [Test]
    public void The_game_may_change_them()
    {
        Hub.DispatchOfflineMessage(new AllAbilitiesFound { Abilities = [Ability(fly, "Fly")] }, sanitize: true);
        var version = source.Version;

        // One message both adds an unknown ability and replaces a known one, and Version still
        // moves by one step only.
        Hub.DispatchOfflineMessage(new UpdateAbilities { Abilities = [Ability(hide, "Hide"), Ability(fly, "Soar")] }, sanitize: false);
        Assert.That(Known, Is.EqualTo("Hide, Soar"));
        Assert.That(source.Version, Is.EqualTo(version + 1));

        // The deletion frees the ID, so that the following addition brings "Fly" back in place of
        // "Soar".
        Hub.DispatchOfflineMessage(new DeleteAbilities { Abilities = [fly] }, sanitize: false);
        Hub.DispatchOfflineMessage(new AddAbilities { Abilities = [Ability(fly, "Fly")] }, sanitize: false);
        Assert.That(Known, Is.EqualTo("Fly, Hide"));
    }

    [Test]
    public void They_come_in_groups_and_after_a_refusal_they_can_be_asked_for_again()
    {
        // With these two managers in place the abilities can arrive as ChecksumDiff groups, which
        // are merged before the source sees them. The first answer is a refusal, the second holds
        // both groups.
        Managers.Add(new DataCacheRepository());
        Managers.Add(new CachedDataProvider { ErrorHandler = new zyv.core.errorInfo.ErrorLogger() });
        var answers = new Queue<object>([
            new GetChecksummedDataError { DataType = "AbilityDefinitions" },
            new ChecksumDiff { DataType = "AbilityDefinitions", Groups = [Group("birds", Ability(fly, "Fly")), Group("moths", Ability(hide, "Hide"))] },
        ]);
        Server.On("GetAllAbilitiesList", (session, _) => session.Send(answers.Dequeue()));
        FeedHub();

        source.Request();
        // The refusal arrives at an unknown moment, so each poll asks again. Requests made while
        // one is pending must not reach the server: the queue holds two answers, and a third
        // Dequeue would throw.
        Await(() =>
        {
            source.Request();
            return source.Initialized;
        });

        Assert.That(Known, Is.EqualTo("Fly, Hide"));
    }

    [Test]
    public void While_parts_are_missing_it_does_not_ask_again()
    {
        Managers.Add(new DataCacheRepository());
        Managers.Add(new CachedDataProvider());
        var served = FeedHub();
        source.Request();

        // Part 0 alone leaves the source waiting. The request that follows must not start the
        // loading over.
        Hear(0, Group("birds", Ability(fly, "Fly")));
        source.Request();
        Hear(1, Group("moths", Ability(hide, "Hide")));

        Assert.That(Known, Is.EqualTo("Fly, Hide"));
        // Waits for the first question to arrive before counting, since messages reach the served
        // session with a delay.
        Await(() => served.Heard.Any(message => message.Contains("GetAllAbilitiesList")));
        Assert.That(served.Heard, Has.One.Contains("GetAllAbilitiesList"));

        // The second number of XOfY is the index of the last part, not the number of parts: [0, 1]
        // and [1, 1] together make a whole.
        void Hear(int part, ChecksumDiffInfo group) =>
            Hub.DispatchOfflineMessage(new ChecksumDiff { DataType = "AbilityDefinitions", Groups = [group], XOfY = [part, 1] }, sanitize: true);
    }

    private static (AbilityID ID, IAttribute[] Attributes) Ability(AbilityID id, string name) =>
        (id, [new ReadOnlyAttribute<string>(CoreAttributes.ScreenName.Key, name, null, null)]);

    private static ChecksumDiffInfo Group(string name, params (AbilityID ID, IAttribute[] Attributes)[] abilities) =>
        new() { GroupKey = name, Checksum = $"checksum of {name}", NewData = new AllAbilitiesFound { Abilities = abilities } };
}
