using Services;
using Vesk.json;
using zyv.core.commands;
using zyv.core.networking;
using zyv.core.networking.commands;
using zyv.core.platform.authentication;

namespace Tests;

/// <summary>What tests of the flows rely on: whom the services let in, and that the clock waits for them alone.</summary>
public sealed class StandInTests : ServicesTest
{
    private const string Password = "abc123";

    [SetUp]
    public void AddAda() => Services.AddAccount("ada@example.org", Password, "Adamine");

    [TestCase("ada@example.org", Password, 200)]
    [TestCase("ada@example.org", "abc124", 403)]
    [TestCase("bob@example.org", Password, 403)]
    public void Only_the_right_password_logs_in(string address, string password, int status) =>
        Assert.That(LogIn(address, password).Response.Code, Is.EqualTo(status));

    [Test]
    public void A_token_speaks_for_its_own_account_as_long_as_nobody_changes_it()
    {
        var account = Services.FindAccount("ada@example.org")!;
        var token = JSON.Deserialize<PlatformToken>(LogIn().Response.Text)!;
        var other = Services.AddAccount("bob@example.org", Password, "Bobby");

        Assert.That((SetMarketing(account.ID), account.WantsMarketing), Is.EqualTo((200, true)));
        Assert.That((SetMarketing(other.ID), other.WantsMarketing), Is.EqualTo((403, (bool?)null)));
        token.AccountID = other.ID;
        Assert.That((SetMarketing(other.ID), other.WantsMarketing), Is.EqualTo((401, (bool?)null)));

        int SetMarketing(string id) => Run(new ZyvWebRequestCommand(
            $"{Services.Address}account/v2/setmarketingoptout?accountID={id}&receiveMarketingEmails=True",
            requestInitializer: request => request.SetRequestHeader("zyv_platform_token", JSON.ToJSON(token)))).Response.Code;
    }

    [TestCase(null, 0, 200)]
    [TestCase(Fault.Refusing, 0, 503)]
    [TestCase(Fault.Cut, 0, 0)]
    [TestCase(Fault.Garbled, 0, 200)]
    [TestCase(Fault.Slow, 30, 0)]
    public void Only_a_slow_service_takes_time(Fault? fault, int seconds, int status)
    {
        if (fault is { } broken)
            Services.Break(broken, "userpassauth");
        var begin = Stage.Clock.Time;
        var request = LogIn();

        Assert.That(Stage.Clock.Time - begin, Is.EqualTo(seconds).Within(0.1));
        Assert.That(fault == Fault.Cut ? 0 : request.Response.Code, Is.EqualTo(status));
        Assert.That(JSON.Deserialize<PlatformToken>(request.Response.Text), fault is null ? Is.Not.Null : Is.Null);
    }

    private HttpPostRequest LogIn(string address = "ada@example.org", string password = Password)
    {
        var form = new WebForm();
        form.AddField("username", address);
        form.AddField("password", password);
        return Run(new HttpPostRequest($"{Services.Address}account/v2/userpassauth", form));
    }

    private T Run<T>(T request) where T : ZyvWebRequestCommand
    {
        CommandUtil.Execute(request);
        Host.RunUntil(() => request.Completed, seconds: 31);
        return request;
    }
}
