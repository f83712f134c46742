using Stage.Drawing;
using Stage.Press;

if (args is ["mac-app", var folder, var archive, var name, var version, var program, var appIcon])
{
    var pack = DrawingPack.Open(Path.Combine(folder, "art", "drawings.pack"));
    new MacApp(name, version, program).Pack(folder, pack.Find(appIcon)!, archive);
    return 0;
}
if (args is not ([_, _] or [_, _, _, _]))
{
    Console.Error.WriteLine("""
        Usage: Stage.Press ART_FOLDER PACK_FILE [ICON_DRAWING ICON_FILE]
               Stage.Press mac-app PUBLISHED_FOLDER ARCHIVE NAME VERSION PROGRAM ICON_DRAWING
        """);
    return 2;
}

var (artFolder, packFile) = (args[0], args[1]);
try
{
    var drawings = ArtFolder.Read(artFolder);
    Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(packFile))!);
    DrawingPack.Write(packFile, drawings);
    if (args is [_, _, var icon, var iconFile])
        WindowsIcon.Write(iconFile, drawings.GetValueOrDefault(icon) ?? throw new ArtException(artFolder, $"There is no drawing \"{icon}\" to make the icon from."));
    return 0;
}
catch (ArtException fault)
{
    // The form that MSBuild shows as an error of that file.
    Console.Error.WriteLine($"{fault.File} : error ART1: {fault.Message}");
    return 1;
}
