/*
 * Checks how StorageProblem judges a folder: Find gives null for a usable one, and Explain turns a
 * path into a text key and a short place to show. Each test gets a fresh temporary folder, which
 * Dispose deletes with its contents.
 */
using Vyx2.Startup;

namespace Vyx2.Tests.Startup;

public sealed class StorageProblemTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly string folder = Directory.CreateTempSubdirectory("storage-").FullName;

    public void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        runtime.Dispose();
    }

    [Fact]
    public void A_folder_with_room_is_no_problem_and_stays_as_it_was()
    {
        Assert.Null(StorageProblem.Find(folder));
        // The check may leave nothing of its own behind in the folder.
        Assert.Empty(Directory.GetFileSystemEntries(folder));
    }

    [Theory]
    [InlineData("", "VYX2_START_FILES")]
    [InlineData("missing", "VYX2_START_FILES")]
    [InlineData("long", "VYX2_START_LONG_PATH")]
    public void What_keeps_the_game_from_its_files_is_named_and_fits_the_screen(string where, string expected)
    {
        // An empty name gives the folder itself. The long case adds three parts of 200 characters
        // and two separators, 602 in all.
        var path = Path.Combine(folder, where == "long" ? string.Join('/', Enumerable.Repeat(new string('x', 200), 3)) : where);

        var problem = StorageProblem.Explain(path);

        Assert.Equal(expected, problem.Text);
        // The place must not be empty and has to be cut to 70 characters, even for the path of
        // over 600.
        Assert.InRange(problem.Place.Length, 1, 70);
    }
}
