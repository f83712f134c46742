using System.Reflection;

namespace Stage;

/// <summary>
/// Names a static method without arguments that every host runs on its main thread before its first scene:
/// <code>[assembly: RunAtStart(typeof(Texts), nameof(Texts.Install))]</code>
/// </summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class RunAtStartAttribute(Type type, string method) : Attribute
{
    internal Action ToAction() =>
        type.GetMethod(method, BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, [])?.CreateDelegate<Action>()
        ?? throw new MissingMethodException($"{type.FullName} has no static method {method}() to run at start.");
}

/// <summary>Finds the marked functions, once per process, in the assemblies that the program is made of.</summary>
internal static class StartUp
{
    private static readonly Lazy<Action[]> Actions = new(() =>
        [.. AssembliesThatUseTheEngine().SelectMany(assembly => assembly.GetCustomAttributes<RunAtStartAttribute>()).Select(mark => mark.ToAction())]);

    public static void Run()
    {
        foreach (var action in Actions.Value)
            Callback.Run(action);
    }

    /// <summary>Those that others refer to come first, as they would be initialised.</summary>
    private static List<Assembly> AssembliesThatUseTheEngine()
    {
        var engine = typeof(StartUp).Assembly.GetName().Name;
        var found = new List<Assembly>();
        var seen = new HashSet<string>();
        if (Assembly.GetEntryAssembly() is { } program)
            Visit(program);
        return found;

        void Visit(Assembly assembly)
        {
            var references = assembly.GetReferencedAssemblies();
            if (!seen.Add(assembly.FullName!) || references.All(reference => reference.Name != engine))
                return;
            foreach (var reference in references)
            {
                if (!IsOfTheSystem(reference))
                    Visit(Assembly.Load(reference));
            }
            found.Add(assembly);
        }
    }

    private static bool IsOfTheSystem(AssemblyName name) => name.Name!.StartsWith("System", StringComparison.Ordinal);
}
