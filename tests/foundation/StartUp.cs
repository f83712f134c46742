using Logging;
using Tests.logging;
using Vesk.attributes;
using zyv.core.data;

/// <summary>Makes the test run start as the program does.</summary>
[SetUpFixture]
public class StartUp
{
    [OneTimeSetUp]
    public void Start()
    {
        EngineLog.Current = new RecordingLog();
        ReflectionTypeInitializer.Initialize();
        AttributeDefinitions.Initialize(new AttributeDefinitionTable());
    }
}
