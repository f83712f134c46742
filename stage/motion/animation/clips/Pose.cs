namespace Stage.Animation;

/// <summary>
/// All values of one object that any clip of its controller animates. Every clip writes all of them, the template's value
/// where it has no keys, so that nothing is left over from the clip before.
/// </summary>
internal sealed class Pose
{
    private readonly List<Binding> bindings = [];

    public Pose(SceneObject animated, IEnumerable<Track> tracks)
    {
        foreach (var track in tracks)
        {
            var target = track.Path.Length == 0 ? animated : animated.transform.Find(track.Path)?.gameObject;
            if (target is null)
                Log.Warning($"A clip animates \"{track.Path}\", but there is no such object below the animator.", animated);
            else if (track.Channel.Bind(target, track) is { } binding)
                bindings.Add(binding);
            else
                Log.Warning($"A clip needs {track.Channel.Needs} here.", target);
        }
    }

    public void Begin(Clip clip)
    {
        foreach (var binding in bindings)
            binding.Begin(clip);
    }

    public void Show(float time)
    {
        foreach (var binding in bindings)
            binding.Show(time);
    }

    public void ShowTemplate()
    {
        Begin(Clip.Empty);
        Show(0);
    }
}
