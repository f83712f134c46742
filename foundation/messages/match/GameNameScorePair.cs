namespace Vesk.messages;

/// <summary>A line of a score table. It never travels.</summary>
public class GameNameScorePair(string name, int score)
{
    public string Name = name;
    public int Score = score;
}
