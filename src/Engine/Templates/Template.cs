using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>A tree of objects in a file that is copied into scenes and never lives itself.</summary>
public sealed class Template : EngineObject
{
    private readonly JObject source;
    private SceneObject? root;
    private bool isReading;

    private Template(string file, JObject source)
    {
        Name = file;
        this.source = source;
    }

    /// <summary>The tree that copies are made of. It is made when first asked for, on the main thread.</summary>
    public SceneObject Root
    {
        get
        {
            ThrowIfDestroyed();
            return root ?? MakeRoot();
        }
    }

    /// <summary>The tree to put into another one, which cannot be the one that is being read.</summary>
    internal SceneObject FinishedRoot => isReading ? throw new DamagedContentException(Name, "the template contains itself.") : Root;

    /// <summary>Reads a template from text; the file's name is for messages.</summary>
    public static Template Parse(string json, string file)
    {
        try
        {
            return new Template(file, JObject.Parse(json));
        }
        catch (Exception e)
        {
            throw DamagedContentException.From(file, null, e);
        }
    }

    public SceneObject Instantiate(Transform? parent = null) => Root.Instantiate(parent);

    public SceneObject Instantiate(Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Root.Instantiate(position, rotation, parent);

    internal static Template Read(ResourceFile file) => Parse(file.ReadText(), file.Name);

    private SceneObject MakeRoot()
    {
        isReading = true;
        try
        {
            // The root is known before its fields are read, so that templates may refer to each other.
            new TreeReader(Name, App.Scenes.Templates).Read([source], made => root = made);
            if (root!.Name.Length == 0)
                root.Name = Path.GetFileNameWithoutExtension(Name);
            return root;
        }
        catch
        {
            root = null;
            throw;
        }
        finally
        {
            isReading = false;
        }
    }

    protected override void Release() => root?.DestroyNow();
}
