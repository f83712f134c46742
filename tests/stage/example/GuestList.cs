/*
 * Fills a scroll view with copies of one template row: one for each guest at the start, and
 * another half a second after each call of Invite.
 */
using System.Collections;
using Stage;
using Stage.UI;

namespace Tests.Example;

/// <summary>Shows a row for each guest, and invites the one whose name is typed.</summary>
public sealed class GuestList : Component, IOnStarted
{
    [Authored]
    public string[] Guests { get; set; } = [];

    [Authored]
    public Label Row { get; set; } = null!;

    [Authored]
    public ScrollView List { get; set; } = null!;

    [Authored]
    public TextField NewName { get; set; } = null!;

    public void OnStarted()
    {
        foreach (var guest in Guests)
            AddRow(guest);
    }

    public void Invite() => StartRoutine(SendInvitation(NewName.Text));

    private IEnumerator SendInvitation(string guest)
    {
        // The name was handed over before the field is emptied, so it outlasts the wait.
        NewName.Text = "";
        yield return Wait.Seconds(0.5f);
        AddRow(guest);
        List.VerticalPosition = 0;
    }

    private void AddRow(string guest)
    {
        var row = Row.Copy(List.Content!);
        row.Text = guest;
        // The template is inactive in its scene, so its copy has to be switched on.
        row.gameObject.IsActive = true;
    }
}
