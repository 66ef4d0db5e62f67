using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>A tree of objects from a file. The tree itself is never active; scenes get copies of it.</summary>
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

    /// <summary>The tree to copy. It is created on first use, which must be on the main thread.</summary>
    public SceneObject Root
    {
        get
        {
            ThrowIfDestroyed();
            return root ?? MakeRoot();
        }
    }

    /// <summary>The tree for use in another template. Throws while this template is being read, because it would then contain itself.</summary>
    internal SceneObject FinishedRoot => isReading ? throw new DamagedContentException(Name, "the template contains itself.") : Root;

    /// <summary>Reads a template from JSON. The file name appears in error messages and is the default name of the root object.</summary>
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
            // The root is stored before its fields are read, so that templates may refer to each other.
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
