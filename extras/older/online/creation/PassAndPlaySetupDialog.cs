namespace ravirorade.menus;

/// <summary>Sets up a match on one device. Beginning it is for a game to fill in.</summary>
public class PassAndPlaySetupDialog : MatchSetupDialog
{
    public void Event_Player3ConfigUpdated() => ShowNameOfPerson(2);

    public void Event_Player4ConfigUpdated() => ShowNameOfPerson(3);

    public virtual void GoToGame() { }

    private void ShowNameOfPerson(int seat) => slots[seat].InputField?.gameObject.IsActive = slots[seat].Type == (int)SeatType.Human;
}
