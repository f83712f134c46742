using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Stage.Drawing;
using Svg.Skia;

namespace Stage.Press;

/// <summary>
/// Turns SVG files into drawings that the game loads without parsing. A file is one drawing; a sheet, a file with
/// <c>&lt;symbol id="gear" viewBox="0 0 24 24"&gt;</c> elements, is one drawing for each symbol.
/// </summary>
internal static class ArtFolder
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    public static IReadOnlyDictionary<string, PackedDrawing> Read(string folder)
    {
        var drawings = new ConcurrentDictionary<string, PackedDrawing>();
        try
        {
            Parallel.ForEach(Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories), file =>
            {
                var name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
                foreach (var (part, drawing) in ReadFile(file))
                    drawings[part is null ? name : $"{name}/{part}"] = drawing;
            });
        }
        catch (AggregateException several) when (several.InnerExceptions.OfType<ArtException>().FirstOrDefault() is { } first)
        {
            throw first;
        }
        return drawings;
    }

    private static IEnumerable<(string? Part, PackedDrawing Drawing)> ReadFile(string file)
    {
        var sheet = Load(file);
        var symbols = sheet.Elements(Svg + "symbol").Concat(sheet.Elements(Svg + "defs").Elements(Svg + "symbol")).ToList();
        if (symbols.Count == 0)
            return [(null, Draw(file, sheet, SizeOf(file, sheet)))];

        return symbols.Select(symbol =>
        {
            var id = (string?)symbol.Attribute("id") ?? throw new ArtException(file, "A symbol has no id.");
            var size = SizeOf(file, symbol);
            return ((string?)id, Draw(file, SymbolAlone(sheet, symbol, size), size));
        });
    }

    private static XElement Load(string file)
    {
        try
        {
            return XDocument.Load(file).Root!;
        }
        catch (XmlException fault)
        {
            throw new ArtException(file, fault.Message);
        }
    }

    /// <summary>What the symbol may refer to stays: gradients, clip paths and other definitions of its sheet.</summary>
    private static XElement SymbolAlone(XElement sheet, XElement symbol, SKRect viewBox) => new(
        Svg + "svg",
        new XAttribute("viewBox", FormattableString.Invariant($"{viewBox.Left} {viewBox.Top} {viewBox.Width} {viewBox.Height}")),
        sheet.Attributes().Where(attribute => attribute.IsNamespaceDeclaration && attribute.Name.LocalName != "xmlns"),
        new XElement(Svg + "defs", sheet.Elements(Svg + "defs").Elements().Where(definition => definition.Name != Svg + "symbol")),
        new XElement(Svg + "g", symbol.Attributes().Where(attribute => attribute.Name != "viewBox"), symbol.Elements()));

    private static SKRect SizeOf(string file, XElement element)
    {
        if ((string?)element.Attribute("viewBox") is { } viewBox)
        {
            var numbers = viewBox.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
                .Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
            if (numbers is [var x, var y, > 0 and var width, > 0 and var height])
                return SKRect.Create(x, y, width, height);
        }
        throw new ArtException(file, $"<{element.Name.LocalName}> needs a viewBox with four numbers: it gives the drawing its size.");
    }

    private static PackedDrawing Draw(string file, XElement root, SKRect viewBox)
    {
        // One unit of the drawing is one unit of its picture, whatever size a browser would show it at.
        root.SetAttributeValue("width", viewBox.Width.ToString(CultureInfo.InvariantCulture));
        root.SetAttributeValue("height", viewBox.Height.ToString(CultureInfo.InvariantCulture));

        using var svg = new SKSvg();
        using var text = new MemoryStream(Encoding.UTF8.GetBytes(root.ToString(SaveOptions.DisableFormatting)));
        var picture = svg.Load(text) ?? throw new ArtException(file, "This is no drawing.");

        // The parsed picture dies with its parser, this copy doesn't.
        return new PackedDrawing(SKPicture.Deserialize(picture.Serialize()), viewBox.Width, viewBox.Height);
    }
}

/// <summary>A drawing that can't be used, with the file to mend.</summary>
internal sealed class ArtException(string file, string message) : Exception(message)
{
    public string File => file;
}
