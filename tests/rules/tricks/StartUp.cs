using Tests;
using tricks.vesk;

/// <summary>Makes the test run start as the game does.</summary>
[SetUpFixture]
public class StartUp
{
    [OneTimeSetUp]
    public void Start()
    {
        LoggedErrors.Install();
        TricksStartUp.Run();
    }
}
