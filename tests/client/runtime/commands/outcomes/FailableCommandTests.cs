/*
 * Checks by reflection that the failable commands take their IFailable methods from
 * FailableCommand or a type above it, and that none puts its own in their place.
 */
using zyv.core.commands;
using zyv.core.data;

namespace Tests.Runtime.Commands.Outcomes;

public sealed class FailableCommandTests : ClientTest
{
    [Test]
    public void No_command_reports_its_status_by_itself() => Assert.That(
        ReflectionTypeInitializer.Types.Where(type => type.IsSubclassOf(typeof(Command)) && type.IsAssignableTo(typeof(IFailable))
            && type.GetInterfaceMap(typeof(IFailable)).TargetMethods.Any(method => !method.DeclaringType!.IsAssignableFrom(typeof(FailableCommand)))),
        Is.Empty,
        $"These would call a time-out a success. Derive them from {nameof(FailableCommand)}, and set their outcome.");
}
