namespace Stage.Drawing;

/// <summary>
/// Keeps sprites and shaded panels as pixels. What keeps its pose, upright or turned, gets exactly those pixels: it is crisp, and
/// painting it is copying. What turns or grows gets the nearest of a row of sizes, so that a flying card isn't drawn anew in every frame.
/// </summary>
/// <param name="isForStills">No further picture will follow, so nothing counts as moving and nothing may come late.</param>
internal sealed class RasterCache(bool isForStills) : IDisposable
{
    private const int LargestLevel = 4096;

    private readonly Dictionary<Motif, List<Raster>> kept = [];
    private readonly Recent<object> shown = new();
    private readonly Recent<(Motif, Pose)> wished = new();
    private readonly List<Raster> awaited = [];
    private int pictureNumber;
    private int timesForgotten = Redraw.TimesForgotten;
    private long bytesInUse;

    public long Bytes { get; private set; }

    /// <summary>None while the pose changes from picture to picture.</summary>
    public Raster? Exact(in Motif motif, in Pose pose)
    {
        var isNew = !shown.Note(motif.Source);
        return Find(motif, pose) ?? (isForStills || isNew || pose.Seen is not null || wished.Note((motif, pose)) ? Begin(motif, pose) : null);
    }

    /// <param name="pixelsPerUnit">Of the screen, for one unit of the motif.</param>
    public Raster Near(in Motif motif, float pixelsPerUnit)
    {
        var pose = LevelOf(motif, pixelsPerUnit);
        shown.Note(motif.Source);
        return Find(motif, pose) ?? Begin(motif, pose);
    }

    /// <summary>Counts as shown in this picture, which doesn't wait for it, nor for anything because of it.</summary>
    public void KeepReady(in Motif motif, float pixelsPerUnit)
    {
        var pose = LevelOf(motif, pixelsPerUnit);
        if (!isForStills && Find(motif, pose) is null)
            Begin(motif, pose, isUrgent: false);
    }

    /// <summary>The raster itself, or another of the same drawing while it isn't ready: then no frame has to wait for it.</summary>
    public Raster OrStandIn(Raster wanted)
    {
        wanted.Hurry();
        if (wanted.IsReady || isForStills || !wanted.Motif.IsDrawing || StandInFor(wanted) is not { } standIn)
            return Awaited(wanted);
        Redraw.Request();
        return Use(standIn);
    }

    /// <summary>The raster, which <see cref="Finish"/> will wait for.</summary>
    public Raster Awaited(Raster raster)
    {
        raster.Hurry();
        awaited.Add(raster);
        return raster;
    }

    /// <summary>To be called before anything painted with these rasters is shown.</summary>
    /// <param name="mostSpare">In bytes, for what this picture doesn't show. What it shows is kept, however much that is.</param>
    public void Finish(long mostSpare)
    {
        foreach (var raster in awaited)
            raster.Wait();
        awaited.Clear();

        if (timesForgotten != Redraw.TimesForgotten)
            mostSpare = 0;
        timesForgotten = Redraw.TimesForgotten;
        if (Bytes - bytesInUse > mostSpare)
            DropLongestUnused(mostSpare);
        shown.Turn();
        wished.Turn();
        (pictureNumber, bytesInUse) = (pictureNumber + 1, 0);
    }

    /// <summary>The garbage collector doesn't see how large the pixels are, and would be in no hurry.</summary>
    public void Dispose()
    {
        foreach (var raster in kept.Values.SelectMany(static rasters => rasters).Where(static raster => raster.IsReady))
            raster.Image.Dispose();
        kept.Clear();
        Bytes = 0;
    }

    private static Pose LevelOf(in Motif motif, float pixelsPerUnit)
    {
        // Half an octave between two sizes, and the nearer of the two: in motion nobody sees the difference.
        var largest = LargestLevel / Math.Max(motif.Size.Width, motif.Size.Height);
        var level = MathF.Ceiling(2 * MathF.Log2(Math.Clamp(pixelsPerUnit, 0.01f, largest)) - 0.5f);
        var scale = MathF.Pow(2, level / 2);
        return Pose.Upright((int)MathF.Ceiling(motif.Size.Width * scale), (int)MathF.Ceiling(motif.Size.Height * scale));
    }

    private Raster? Find(in Motif motif, in Pose pose)
    {
        if (!kept.TryGetValue(motif, out var rasters))
            return null;
        foreach (var raster in rasters)
            if (raster.Pose == pose)
                return Use(raster);
        return null;
    }

    /// <summary>
    /// From a little blurred to twice as large: smoothing hides no more than that. What is squeezed, as a card that turns over, goes by
    /// the direction in which it isn't.
    /// </summary>
    private Raster? StandInFor(Raster wanted)
    {
        var needed = wanted.Scales;
        return kept[wanted.Motif].FindLast(other =>
            other is { IsReady: true, Pose.Seen: null } && other.Scales.Least / needed.Least > 0.67f && other.Scales.Most / needed.Most is > 0.67f and < 2.12f);
    }

    private Raster Begin(in Motif motif, in Pose pose, bool isUrgent = true)
    {
        var raster = new Raster(motif, pose, isUrgent);
        if (!kept.TryGetValue(motif, out var rasters))
            kept.Add(motif, rasters = []);
        rasters.Add(raster);
        Bytes += raster.Bytes;
        return Use(raster);
    }

    private Raster Use(Raster raster)
    {
        if (raster.LastUse != pictureNumber)
            bytesInUse += raster.Bytes;
        raster.LastUse = pictureNumber;
        return raster;
    }

    private void DropLongestUnused(long mostSpare)
    {
        var spare = kept.Values.SelectMany(static rasters => rasters).Where(raster => raster.LastUse != pictureNumber && raster.IsReady);
        foreach (var raster in spare.OrderBy(static raster => raster.LastUse).TakeWhile(_ => Bytes - bytesInUse > mostSpare))
        {
            var rasters = kept[raster.Motif];
            rasters.Remove(raster);
            if (rasters.Count == 0)
                kept.Remove(raster.Motif);
            Bytes -= raster.Bytes;
            raster.Image.Dispose();
        }
    }

    /// <summary>Remembers for one picture, and no longer.</summary>
    private sealed class Recent<T>
    {
        private HashSet<T> now = [];
        private HashSet<T> before = [];

        /// <returns>Whether the picture before this one noted it too.</returns>
        public bool Note(T item)
        {
            now.Add(item);
            return before.Contains(item);
        }

        public void Turn()
        {
            (now, before) = (before, now);
            now.Clear();
        }
    }
}
