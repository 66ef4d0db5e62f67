using System.Numerics;

namespace Zephra.Assets;

/// <summary>Starts particle effects by their keys.</summary>
public sealed class ParticlesManager : IManager
{
    private readonly Dictionary<string, ParticleDefinition> definitions = [];
    private readonly List<ParticleInstance> instances = [];

    /// <summary>Does nothing; the effects are loaded by <see cref="InitializeAsync"/>.</summary>
    public void Initialize()
    {
    }

    /// <summary>Reads the effects that the game's settings name. If two have the same key, the first is used.</summary>
    public async Task InitializeAsync()
    {
        foreach (var name in GameConfig.Instance.ParticlesConfigs)
        {
            using var loader = Managers.AssetManager.LoadAssetAsync<ParticlesConfig>(name);
            if (await loader is not { } config)
                continue;

            foreach (var (key, definition) in config.Entries)
            {
                if (!definitions.TryAdd(key, definition))
                    Log.Warning($"ParticlesManager::Initialize - Duplicated key {key} in {name}");
            }
        }
    }

    /// <summary>Starts an effect at the place of its parent. Gives null for an empty or unknown key.</summary>
    public ParticleInstance? GetParticle(string? key, Transform? parent = null, Vector3 localPosition = default)
    {
        if (string.IsNullOrEmpty(key))
            return null;

        if (!definitions.TryGetValue(key, out var definition))
        {
            Log.Warning("ParticlesManager::GetParticle - Missing key " + key);
            return null;
        }

        var sceneObject = new SceneObject("ParticleInstance - " + key);
        if (parent is not null)
        {
            sceneObject.Transform.SetParent(parent);
            sceneObject.Transform.LocalRotation = Quaternion.Identity;
        }

        sceneObject.Transform.LocalPosition = localPosition;
        var instance = sceneObject.AddComponent<ParticleInstance>();
        instance.Initialize(definition);
        instances.Add(instance);
        return instance;
    }

    public void Remove(ParticleInstance? instance)
    {
        if (!instance.IsAlive())
        {
            Log.Warning("ParticlesManager::Remove - Null instance");
            return;
        }

        instances.Remove(instance);
        instance.SceneObject.Destroy();
    }

    public void RemoveAll()
    {
        foreach (var instance in instances)
            instance.OrNull()?.SceneObject.Destroy();
        instances.Clear();
    }

    internal void Forget(ParticleInstance instance) => instances.Remove(instance);
}
