namespace Vyx2.Creations;

/// <summary>Converts documents to bytes and back: to a binary object graph of the classes that <see cref="DocumentClasses"/> lists.</summary>
public static class SerializationUtility
{
    /// <exception cref="System.Runtime.Serialization.SerializationException">The graph contains a class that documents may not contain.</exception>
    public static byte[] Serialize(object root) => GraphWriter.Write(root);

    /// <summary>Reads a document from bytes, which may come from anybody. If they are not valid, it logs a warning and returns null.</summary>
    public static T? Deserialize<T>(byte[] bytes)
        where T : class
    {
        try
        {
            return GraphReader.Read<T>(bytes);
        }
        catch (Exception e)
        {
            Log.Warning($"SerializationUtility::Failed to deserialize object: {e.Message}\n{e}");
            return null;
        }
    }
}
