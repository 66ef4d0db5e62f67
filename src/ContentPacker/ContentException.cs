namespace ContentPacker;

internal sealed class ContentException(string file, string message, long line = 1) : Exception(message)
{
    public string File => file;

    public long Line => line;
}
