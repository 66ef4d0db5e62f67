using ContentPacker;

if (args is not [var contentFolder, var archive])
{
    Console.Error.WriteLine("Use: ContentPacker CONTENT-FOLDER ARCHIVE");
    return 2;
}

try
{
    Archive.Write(contentFolder, archive);
    return 0;
}
catch (ContentException problem)
{
    // The build reads this form and points at the file.
    Console.Error.WriteLine($"{Path.GetFullPath(Path.Combine(contentFolder, problem.File))}({problem.Line}): error CONTENT: {problem.Message}");
    return 1;
}
