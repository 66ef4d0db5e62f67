using ContentPacker;
using ContentPacker.Seeds;
using SkiaSharp;

if (args is ["--number", var list, var number])
{
    BuildNumber.WriteTo(number, list);
    return 0;
}

if (args is not [var contentFolder, var workFolder])
{
    Console.Error.WriteLine("Use: ContentPacker CONTENT-FOLDER WORK-FOLDER");
    return 2;
}

// Without this call, the drawing library uses only processor instructions that are 20 years old.
SKGraphics.Init();
try
{
    var names = new ContentNames(contentFolder);
    new Seed(contentFolder, names).Check();
    var generated = GeneratedContent.Make(contentFolder, Path.Combine(workFolder, "cache"));
    GeneratedContent.WriteTo(Path.Combine(workFolder, "generated"), generated);
    ProgramIcon.WriteTo(workFolder, contentFolder);

    names.Files = [.. ContentFile.ReadAssets(contentFolder), .. ContentFile.ReadAll(contentFolder, "pictures", ""), .. generated];
    new ContentLinks(names).CheckAll(contentFolder);
    Archive.Write(contentFolder, names.Files, Path.Combine(workFolder, "assets.zip"));
    return 0;
}
catch (ContentException problem)
{
    // The build recognises this format and points at the file.
    Console.Error.WriteLine($"{Path.GetFullPath(Path.Combine(contentFolder, problem.File))}({problem.Line}): error CONTENT: {problem.Message}");
    return 1;
}
