using marro.src.account;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using vorn.src.preferences;

namespace ravirorade.menus;

/// <summary>Tells a player the own name with its code, "Ada+1234": that is how friends find each other.</summary>
public sealed class LoggedInUserLabel : Component, IOnCreated, IEveryFrame
{
    [Authored] internal SceneObject usernameObject = null!;

    /// <summary>Must be raw: the name may hold markup.</summary>
    [Authored] internal Label usernameField = null!;

    [Authored] internal string loggedInAsLoc = "login.loggedInAs";

    private string cachedScreenName = "";
    private string cachedScreenNameID = "";

    public void OnCreated()
    {
        if (!AccountUtils.IsLoggedIn())
            usernameObject.IsActive = false;
    }

    public void EveryFrame()
    {
        string name = Prefs.RememberedScreenname;
        string id = Prefs.RememberedScreennameID;
        if ((name, id) == (cachedScreenName, cachedScreenNameID))
            return;
        if (!AccountUtils.IsLoggedIn())
        {
            // Forgotten, or the label would stay hidden when the same player comes back.
            (cachedScreenName, cachedScreenNameID) = ("", "");
            usernameObject.IsActive = false;
            return;
        }

        (cachedScreenName, cachedScreenNameID) = (name, id);
        usernameField.Text = name == "" ? "" : L.LT(loggedInAsLoc, $"{name}+{id}");
        usernameObject.IsActive = usernameField.Text != "";
    }
}
