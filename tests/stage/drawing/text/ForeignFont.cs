/*
 * Makes font files in memory from the Open Sans file of the tests. For appends a new letter table,
 * which leads each wanted letter to the glyph of O, and turns the font's "cmap" entry to it; the
 * old table stays in the file unused. Collection joins such fonts into one file. Numbers in these
 * files are big-endian, which Write and Entries see to.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace Tests;

/// <summary>Font files for letters that the game's own fonts lack. All of them look like an O.</summary>
internal static class ForeignFont
{
    /// <summary>
    /// Twelve bytes come before the entries of a font, before the list of starts in a collection
    /// and before the subtable in a letter table.
    /// </summary>
    private const int HeaderLength = 12;
    private const int EntryLength = 16;

    public static byte[] For(string letters)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Regular.ttf");
        using var look = SKTypeface.FromFile(file).ToFont();
        // Runes count an emoji once, though it takes two chars, and the table's groups must be in
        // ascending order.
        byte[] font = [.. File.ReadAllBytes(file), .. LetterTable([.. letters.EnumerateRunes().Select(static letter => letter.Value).Order()], look.GetGlyph('O'))];
        var entry = Entries(font, 0).Single(entry => font.AsSpan(entry, 4).SequenceEqual("cmap"u8));
        var length = HeaderLength + 16 + 12 * letters.EnumerateRunes().Count();
        // An entry holds tag, checksum, offset and length, four bytes each, so offset and length
        // are written from byte 8 on. The new table is the last thing in the file.
        Write(font, entry + 8, font.Length - length, length);
        return font;
    }

    /// <summary>One file, as the fonts of East Asia often come.</summary>
    public static byte[] Collection(params byte[][] fonts)
    {
        var file = new byte[HeaderLength + 4 * fonts.Length];
        "ttcf"u8.CopyTo(file);
        Write(file, 4, 0x10000, fonts.Length);
        for (var number = 0; number < fonts.Length; number++)
        {
            var start = file.Length;
            Write(file, HeaderLength + 4 * number, start);
            file = [.. file, .. fonts[number]];
            // Offsets count from the beginning of the whole file. With two fonts the first starts
            // at 12 + 2 * 4 = 20, so its table at 300 is now found at 320.
            foreach (var entry in Entries(file, start))
                Write(file, entry + 8, start + BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(entry + 8)));
        }
        return file;
    }

    /// <summary>Which letter has which glyph.</summary>
    private static byte[] LetterTable(int[] letters, int glyph)
    {
        var table = new byte[HeaderLength + 16 + 12 * letters.Length];
        // One subtable for Windows and full Unicode, in format 12: its length, no language and the
        // number of groups. Each group below is a range of a single letter.
        Write(table, 0, 1, 3 << 16 | 10, HeaderLength, 12 << 16, table.Length - HeaderLength, 0, letters.Length);
        for (var index = 0; index < letters.Length; index++)
            Write(table, HeaderLength + 16 + 12 * index, letters[index], letters[index], glyph);
        return table;
    }

    private static IEnumerable<int> Entries(byte[] file, int start) =>
        Enumerable.Range(0, BinaryPrimitives.ReadInt16BigEndian(file.AsSpan(start + 4))).Select(index => start + HeaderLength + EntryLength * index);

    private static void Write(byte[] file, int place, params int[] numbers)
    {
        foreach (var number in numbers)
        {
            BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(place), number);
            place += 4;
        }
    }
}
