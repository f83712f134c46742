using Tests;
using tricks.vesk;
using zyv.core.data;

/// <summary>Makes the test run start as the game does.</summary>
[SetUpFixture]
public class StartUp
{
    [OneTimeSetUp]
    public void Start()
    {
        LoggedErrors.Install();
        ReflectionTypeInitializer.Initialize();
        Vesk.attributes.AttributeDefinitions.Initialize(TricksAttributes.Definitions);
    }
}
