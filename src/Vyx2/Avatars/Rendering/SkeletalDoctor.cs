using Engine.Skeletons;

namespace Vyx2.Avatars;

public static class SkeletalDoctor
{
    private const string StandardShader = "Skeleton";

    /// <summary>Gives all skeletons in a loaded object the standard shader, whatever shader their materials were saved with.</summary>
    public static void FixSkeletalShader(SceneObject loaded)
    {
        foreach (var renderer in loaded.GetAllInChildren<SkeletonRenderer>())
            renderer.SharedMaterial?.Shader = StandardShader;
    }
}
