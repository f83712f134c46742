using tricks.vesk;

/// <summary>Makes the test run start as the game does. A host would do it too, but not every test has one.</summary>
[SetUpFixture]
public class StartUp
{
    [OneTimeSetUp]
    public void Start() => TricksStartUp.Run();
}
