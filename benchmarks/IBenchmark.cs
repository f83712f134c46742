namespace Benchmarks;

/// <summary>Measures one thing that must stay fast.</summary>
public interface IBenchmark
{
    /// <summary>One word, by which it is started.</summary>
    string Name { get; }

    /// <summary>One line for the list.</summary>
    string Summary { get; }

    /// <summary>Prints what it finds. The last line is its figure, for comparing one version with another.</summary>
    void Run();
}
