/*
 * Checks that GraphQLManager reads a query from the content file of the same name and drops the
 * line end.
 */
namespace Zephra.Tests;

public sealed class GraphQLManagerTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly RecordingLog log = RecordingLog.Install();

    public void Dispose() => content.Dispose();

    [Fact]
    public void Queries_are_found_by_the_names_of_their_files()
    {
        content.Write("GraphQLQueries/SendGreetings.txt", "SendGreetings\n");
        Assert.Equal("SendGreetings", Managers.GraphQLManager.GetQuery("SendGreetings"));

        content.Write("GraphQLQueries/GetUgcInfo.txt", "a hash");
        // The file was written after the first lookup and is not seen, so queries are kept once
        // loaded; Dispose makes the next lookup read again.
        Assert.Null(Managers.GraphQLManager.GetQuery("GetUgcInfo"));
        Assert.Equal(["Failed to load a query: GetUgcInfo"], log.Errors);

        Managers.GraphQLManager.Dispose();
        Assert.Equal("a hash", Managers.GraphQLManager.GetQuery("GetUgcInfo"));
    }
}
