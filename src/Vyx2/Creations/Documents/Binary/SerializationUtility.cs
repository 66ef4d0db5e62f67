namespace Vyx2.Creations;

/// <summary>Turns documents into bytes and back: a binary object graph of the classes that <see cref="DocumentClasses"/> lists.</summary>
public static class SerializationUtility
{
    /// <exception cref="System.Runtime.Serialization.SerializationException">The graph holds a class that documents cannot.</exception>
    public static byte[] Serialize(object root) => GraphWriter.Write(root);

    /// <summary>Null, with one warning, for anything but a sound document of the class. The bytes may come from anybody.</summary>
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
