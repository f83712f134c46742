using NUnit.Framework.Interfaces;
using Tests;

[assembly: NoUnexpectedErrors]

namespace Tests;

/// <summary>The rules log what goes wrong and play on. So a test fails if it leaves an error in the log that it didn't take.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class NoUnexpectedErrorsAttribute : Attribute, ITestAction
{
    public ActionTargets Targets => ActionTargets.Test;
    public void BeforeTest(ITest test) => LoggedErrors.Take();
    public void AfterTest(ITest test) => Assert.That(LoggedErrors.Take(), Is.Empty);
}
