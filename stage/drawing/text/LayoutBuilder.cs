/*
 * Computes where the lines of a LineFiller go and hands the result out as a TextLayout. Build
 * walks the lines from the top down, with y growing upwards, and Place sorts the pieces of each
 * line into lists that the whole text shares. The filler measures without scale, so its sizes are
 * multiplied here, whereas the frame's are taken as they are. Fill must have run before, and a
 * builder is good for one Build, since a second would append to the same lists.
 */
namespace Stage.Drawing;

/// <summary>Gives filled lines their places in the frame.</summary>
internal sealed class LayoutBuilder(LineFiller filler, TextFrame frame, float scale)
{
    private readonly List<TextLine> lines = [];
    private readonly List<PlacedIcon> icons = [];
    private readonly List<PlacedPlate> plates = [];
    private readonly List<PlacedLink> links = [];
    private readonly List<SkiaLetters> letters = [];

    public TextLayout Build()
    {
        var size = new Vector2(filler.Width, filler.Height) * scale;
        // Three alignments make a row, so 5 gives column 2 and row 1. Multiplied by half the spare
        // room, 0, 1 and 2 mean start, middle and end.
        var (column, row) = ((int)frame.Alignment % 3, (int)frame.Alignment / 3);
        var frameWidth = float.IsFinite(frame.Width) ? frame.Width : size.X;
        var spareHeight = float.IsFinite(frame.Height) ? frame.Height - size.Y : 0;

        // With 100 of frame and 60 of text, row 1 starts at -20. A text higher than its frame has
        // negative room to spare, and so starts above 0 in rows 1 and 2.
        var top = -spareHeight * row / 2;
        foreach (var line in filler.Lines)
        {
            var left = (frameWidth - line.VisibleWidth * scale) * column / 2;
            var height = line.Height(frame) * scale;
            // What the line spacing adds, half of it above the letters. Ascent 8, descent 2 and
            // spacing 1.5 at scale 1 make a height of 15 and a lead of 5, so the baseline is 10.5
            // below the top.
            var lead = height - (line.Ascent + line.Descent) * scale;
            Place(line, left, top, top - lead / 2 - line.Ascent * scale, top - height);
            top -= height;
        }

        // By now top is the lower edge of the last line, where the bounds begin.
        return new TextLayout
        {
            Size = size,
            Bounds = new Rect(new Vector2((frameWidth - size.X) * column / 2, top), size),
            Lines = lines,
            Scale = scale,
            IsTruncated = filler.IsTruncated,
            Icons = icons,
            Plates = plates,
            Links = links,
            Letters = letters,
        };
    }

    private void Place(Line line, float left, float top, float baseline, float bottom)
    {
        // Character i begins at stops[i] and ends at ends[i], so there is one stop more than ends.
        // The two lists differ where a margin or a change of direction lies between pieces.
        var (stops, ends) = (new List<float> { left }, new List<float>());
        var places = PlacesOf(line.Pieces, left);
        for (var index = 0; index < places.Length; index++)
        {
            var (piece, x) = (line.Pieces[index], places[index]);
            var start = x + piece.MarginBefore * scale;
            var area = Rect.FromEdges(x, bottom, x + piece.VisibleWidth * scale, top);

            if (piece.Run.Icon is { } icon)
                PlaceIcon(icon, piece, start, baseline);
            else
                PlaceLetters(piece, start, baseline);
            if (piece.Style.Plate is { } plate)
                AddPlate(plate, PlateAround(area, piece, baseline), isContinued: piece.MarginBefore == 0);
            if (piece.Run.Link is { } link)
                links.Add(new PlacedLink(link, area));

            // Moves the stop that the piece before has left at its end to where this one really
            // begins, which is the right side of a word read from right to left.
            stops[^1] = start + piece.AdvanceTo(0) * scale;
            // Length may count a line break that has no stop in the word, and it is 0 for the dots
            // of a shortened line, which therefore add no character.
            for (var character = 1; character < piece.Word.Stops.Length && character <= piece.Length; character++)
            {
                ends.Add(start + piece.AdvanceTo(character) * scale);
                stops.Add(ends[^1]);
            }
        }
        lines.Add(new TextLine(line.Pieces.Count == 0 ? 0 : line.Pieces[0].Start, top, baseline, bottom, stops, ends));
    }

    /// <summary>Words that are read from right to left also follow each other that way, with the blanks between them.</summary>
    private float[] PlacesOf(IReadOnlyList<Piece> pieces, float left)
    {
        var places = new float[pieces.Count];
        for (int first = 0, end; first < places.Length; first = end)
        {
            end = first + 1;
            // Blanks join the run only once another right-to-left word follows them; those at its
            // end keep their place behind it. Any other piece is a run of its own.
            for (var next = first; next < places.Length && (pieces[next].Word.IsRightToLeft || (next > first && pieces[next].VisibleLength == 0)); next++)
                if (pieces[next].Word.IsRightToLeft)
                    end = next + 1;
            // Places the run from its last piece to its first. Word A of 30, a blank of 5 and word
            // B of 20 get B at 0, the blank at 20 and A at 25.
            for (var index = end - 1; index >= first; index--)
            {
                places[index] = left;
                left += pieces[index].Width * scale;
            }
        }
        return places;
    }

    private void PlaceLetters(in Piece piece, float x, float baseline)
    {
        var size = piece.Style.Size * scale;
        LettersOf(piece.Style.Colour).Add(piece.Word, piece.Face.FontOf(size, piece.Style.IsItalic), new Vector2(x, baseline), piece.Style.Spacing * size);
    }

    /// <summary>In the middle of the capitals beside it.</summary>
    private void PlaceIcon(Sprite icon, in Piece piece, float x, float baseline)
    {
        var height = piece.Style.IconSize * piece.Style.Size * scale;
        var middle = baseline + piece.Metrics.CapHeight * scale / 2;
        icons.Add(new PlacedIcon(icon, new Rect(x, middle - height / 2, piece.AdvanceTo(1) * scale, height), piece.Style.Colour));
    }

    private Rect PlateAround(Rect word, in Piece piece, float baseline)
    {
        var height = piece.Style.PlateHeight * piece.Style.Size * scale;
        // A side without a margin gets no gap, so that the plate touches the next piece's and
        // AddPlate can join them without a hole.
        var (bottom, gap) = (baseline + (piece.Metrics.CapHeight * scale - height) / 2, Piece.PlateGap * piece.Style.Size * scale);
        return Rect.FromEdges(word.Left + (piece.MarginBefore > 0 ? gap : 0), bottom, word.Right - (piece.MarginBehind > 0 ? gap : 0), bottom + height);
    }

    private void AddPlate(PanelLook look, Rect area, bool isContinued)
    {
        // Pieces that follow without a margin extend the last plate of the same look, instead of
        // each drawing its own rim.
        if (isContinued && plates.Count > 0 && plates[^1].Look == look)
            plates[^1] = new PlacedPlate(look, plates[^1].Area.Union(area));
        else
            plates.Add(new PlacedPlate(look, area));
    }

    /// <summary>
    /// Letters of one colour are gathered in one SkiaLetters across all lines, in the order in
    /// which the colours first appear.
    /// </summary>
    private SkiaLetters LettersOf(Colour colour)
    {
        foreach (var known in letters)
            if (known.Colour.Equals(colour))
                return known;
        var added = new SkiaLetters(colour);
        letters.Add(added);
        return added;
    }
}
