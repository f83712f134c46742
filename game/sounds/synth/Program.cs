using Tricks.Sounds;

if (args is not [var scoreFolder, var soundFolder])
{
    Console.Error.WriteLine("Usage: Sounds.Synth SCORE_FOLDER SOUND_FOLDER");
    return 2;
}

try
{
    Directory.CreateDirectory(soundFolder);
    var scores = Directory.GetFiles(scoreFolder, "*.score").Select(Score.Read).ToList();

    // Music first: it takes longest, and the effects fill the other cores meanwhile.
    Action[] jobs =
    [
        .. scores.Select<Score, Action>(score => () => Save(score.Name, Music.Play(score))),
        .. Effects.All.Select<Effect, Action>(effect => () => Save(effect.Name, effect.Record())),
    ];
    Parallel.Invoke(jobs);
    return 0;
}
catch (ScoreException fault)
{
    // The form that MSBuild shows as an error of that file.
    Console.Error.WriteLine($"{fault.File}({fault.Line}) : error SCORE1: {fault.Message}");
    return 1;
}

void Save(string name, Recording recording) => WaveFile.Write(Path.Combine(soundFolder, name + ".wav"), recording);
