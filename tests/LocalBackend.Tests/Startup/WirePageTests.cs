/*
 * Compares docs/wire.md with the backend's own description, so the page has to be written anew
 * whenever the wire changes; line endings do not count.
 */
using System.Runtime.CompilerServices;

namespace LocalBackend.Tests.Startup;

public sealed class WirePageTests
{
    [Fact]
    public async Task The_page_about_the_wire_tells_what_the_backend_has()
    {
        await using var server = await LocalBackendServer.StartAsync();

        var page = await File.ReadAllTextAsync(Path.Combine(Path.GetDirectoryName(ThisFile())!, "..", "..", "..", "docs", "wire.md"));

        Assert.True(page.ReplaceLineEndings("\n") == server.DescribeWire(), "The wire has changed. Run: dotnet run --project src/LocalBackend -- --wire docs/wire.md");
    }

    /// <summary>
    /// The compiler fills in the path of this source file, from whose folder three steps up lead to
    /// the root.
    /// </summary>
    private static string ThisFile([CallerFilePath] string path = "") => path;
}
