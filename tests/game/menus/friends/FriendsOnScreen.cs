/*
 * Turns the open friends list into plain strings, read from the labels in the scene, so that tests
 * can compare a whole list or card at once; the list or card must be open.
 */
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Menus;

namespace Tests;

/// <summary>What the open friends list says.</summary>
internal static class FriendsOnScreen
{
    /// <summary>As "Invitations 0, Online 1: Ada, Offline 2: Bo Cleo".</summary>
    public static string Groups => string.Join(", ", List.Content!.Children.Select(Read));

    /// <summary>All that is written in it.</summary>
    public static string RowOf(string name) =>
        string.Join(' ', Scenes.FindAll<FriendRow>().Select(static row => string.Join(' ', row.gameObject.GetAllBelow<Label>().Select(static label => label.Text))).Where(words => words.StartsWith(name)));

    /// <summary>
    /// Joins the labels of the open card, buttons included, in the order of the scene.
    /// </summary>
    public static string Card => string.Join(' ', Scenes.Find<FriendCard>()!.gameObject.GetAllBelow<Label>().Select(label => label.Text));

    public static ScrollView List => Scenes.Find<FriendsListPromptBehaviour>()!.scrollView;

    private static string Read(Transform group)
    {
        // The first two labels of a group are its title and its count; names come from the first
        // label of each row. A group without rows ends after the count, as in "Online 0".
        var heading = group.gameObject.GetAllBelow<Label>().Take(2).Select(label => label.Text);
        var names = group.gameObject.GetAllBelow<FriendRow>().Select(row => row.GetBelow<Label>()!.Text).ToList();
        return $"{string.Join(' ', heading)}{(names.Count > 0 ? ": " : "")}{string.Join(' ', names)}";
    }
}
