/*
 * Checks that XLBButtonBehaviour first shows its button as the preference remembers it and then
 * follows the server's answer. A readable "enabled" with status 200 decides; a missing field, a
 * page of HTML or status 500 leaves the remembered value.
 */
using marro;
using Stage;
using vorn.src.preferences;

namespace Tests.menus.companion;

public sealed class XLBButtonBehaviourTests : ServerTest
{
    [TestCase(false, 200, """{"other":false,"enabled":true}""", true)]
    [TestCase(true, 200, """{"enabled":false}""", false)]
    [TestCase(true, 200, """{"other":false}""", true)]
    [TestCase(true, 200, "<html>", true)]
    [TestCase(true, 500, """{"enabled":false}""", true)]
    public void The_button_shows_as_remembered_until_the_switchboard_says_otherwise(bool remembered, int status, string answer, bool shown)
    {
        // Holds the answer back until the remembered state has been checked.
        var mayAnswer = new TaskCompletionSource();
        var server = Serve(async visit =>
        {
            await mayAnswer.Task;
            await visit.Answer(status, answer);
        });
        Prefs.SwitchboardURL.SetWithoutSave(server.Url + "/switchboard/");
        Prefs.XLBButtonVisible.Set(remembered);
        // Starts as the opposite of the remembered value, so the first check passes only if the
        // behaviour has set it.
        var button = new SceneObject("Button") { IsActive = !remembered };
        new SceneObject("Menu") { new XLBButtonBehaviour { XLBButton = button }, button }.EnterScene();

        Host.RunUntil(() => server.Visits.Count == 1);
        Assert.That((button.IsActive, server.Visits[0].Target), Is.EqualTo((remembered, "/switchboard/prod/xlb.json")));

        mayAnswer.SetResult();
        // Some cases change neither button nor preference, so the log is the one sign that the
        // answer has been dealt with.
        Host.RunUntil(() => Logged.Any(line => line.Contains("got response") || line.Contains("Did not get")));
        Assert.That((button.IsActive, (bool)Prefs.XLBButtonVisible), Is.EqualTo((shown, shown)));
    }
}
