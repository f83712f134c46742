using Vesk.attributes;
using zyv.core.data;

/// <summary>Makes the test run start as the program does.</summary>
[SetUpFixture]
public class StartUp
{
    [OneTimeSetUp]
    public void Start()
    {
        ReflectionTypeInitializer.Initialize();
        AttributeDefinitions.Initialize(new AttributeDefinitionTable());
    }
}
