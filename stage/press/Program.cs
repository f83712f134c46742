/*
 * Turns a folder of drawings into one pack file, and on request a Windows icon, or packs a
 * published folder as a Mac app whose icon comes from the pack inside it. Exits with 0 when done,
 * 1 on an ArtException and 2 when the arguments fit neither form.
 */
using Stage.Drawing;
using Stage.Press;

try
{
    switch (args)
    {
        // Takes 2 or 4 arguments, so the seven of mac-app fall through.
        case [var artFolder, var packFile, .. { Length: 0 or 2 } icon]:
            var drawings = ArtFolder.Read(artFolder);
            // A bare file name has an empty directory part, which CreateDirectory refuses, hence
            // the full path first.
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(packFile))!);
            DrawingPack.Write(packFile, drawings);
            if (icon is [var source, var iconFile])
                WindowsIcon.Write(iconFile, drawings.GetValueOrDefault(source) ?? throw NoIcon(artFolder, source));
            return 0;

        case ["mac-app", string folder, string archive, string name, string version, string program, string drawing]:
            var pack = Path.Combine(folder, "art", "drawings.pack");
            new MacApp(name, version, program).Pack(folder, DrawingPack.Open(pack).Find(drawing) ?? throw NoIcon(pack, drawing), archive);
            return 0;

        default:
            Console.Error.WriteLine("""
                Usage: Stage.Press ART_FOLDER PACK_FILE [ICON_DRAWING ICON_FILE]
                       Stage.Press mac-app PUBLISHED_FOLDER ARCHIVE NAME VERSION PROGRAM ICON_DRAWING
                """);
            return 2;
    }
}
catch (ArtException fault)
{
    // The form that MSBuild shows as an error of that file.
    Console.Error.WriteLine($"{fault.File} : error ART1: {fault.Message}");
    return 1;
}

static ArtException NoIcon(string place, string drawing) => new(place, $"There is no drawing \"{drawing}\" to make the icon from.");
