using Stage.Drawing;
using Stage.Press;

if (args is not [var artFolder, var packFile])
{
    Console.Error.WriteLine("Usage: Stage.Press ART_FOLDER PACK_FILE");
    return 2;
}

try
{
    var drawings = ArtFolder.Read(artFolder);
    Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(packFile))!);
    DrawingPack.Write(packFile, drawings);
    return 0;
}
catch (ArtException fault)
{
    // The form that MSBuild shows as an error of that file.
    Console.Error.WriteLine($"{fault.File} : error ART1: {fault.Message}");
    return 1;
}
