using Tests;
using Vesk.attributes;
using zyv.core.data;

/// <summary>Makes the test run start as a game does.</summary>
[SetUpFixture]
public class StartUp
{
    [OneTimeSetUp]
    public void Start()
    {
        LoggedErrors.Install();
        ReflectionTypeInitializer.Initialize();
        AttributeDefinitions.Initialize(new AttributeDefinitionTable());
    }
}
