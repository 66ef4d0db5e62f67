using Engine.Particles;
using Zephra.UI;

namespace Zephra.Assets;

/// <summary>A running particle effect. Properties that are set before it has loaded are applied when it has.</summary>
public sealed class ParticleInstance : ZephraBehaviour, IBesideScreens
{
    private readonly List<(ParticleSystem System, int OwnOrder)> systems = [];
    private ParticleDefinition definition = new();
    private IAssetLoader<SceneObject>? assetLoader;
    private float elapsed;

    /// <summary>Called when an effect that does not loop is over, just before it is removed.</summary>
    public Action? Finished { get; set; }

    public bool Looping
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>The colour of all particles; null keeps the colours of the template.</summary>
    public MinMaxGradient? Color
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    public bool Active
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = true;

    /// <summary>Added to the sorting order that each particle system has in the template.</summary>
    public int SortingOrder
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>Null keeps the sorting layers of the template.</summary>
    public string? SortingLayer
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>The layer of all objects of the effect; null keeps their own layers.</summary>
    public int? Layer
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    public bool IsParticleLoaded => assetLoader?.Status == AssetLoaderStatus.Succeeded;

    public bool IsParticleFailedToLoad => assetLoader?.Status == AssetLoaderStatus.Failed;

    public void Initialize(ParticleDefinition newDefinition)
    {
        definition = newDefinition;
        Looping = newDefinition.Loop;
        assetLoader?.Dispose();
        assetLoader = Managers.AssetManager.LoadAssetAsync<SceneObject>(newDefinition.AssetKey);
        assetLoader.Completed += OnParticleLoaded;
    }

    public void Play()
    {
        foreach (var (system, _) in systems)
            system.Play(withChildren: false);
    }

    protected internal override void OnUpdate()
    {
        if (systems.Count > 0)
            elapsed += App.Clock.DeltaTime;
        if (definition.Loop || elapsed < definition.Duration)
            return;

        Finished?.Invoke();
        Managers.ParticlesManager.Remove(this);
    }

    protected override void OnDestroyed()
    {
        Finished = null;
        assetLoader?.Dispose();
        Managers.ParticlesManager.Forget(this);
    }

    private void OnParticleLoaded(IAssetLoader<SceneObject> loaded)
    {
        // Another handler of the same event may have removed this effect.
        if (!this.IsAlive() || loaded.Result is not { } template)
            return;

        var effect = template.Instantiate(Transform);
        systems.AddRange(effect.GetAllInChildren<ParticleSystem>(includeInactive: true).Select(system => (system, system.SortingOrder)));
        if (systems.Count == 0)
            Log.Warning($"ParticleInstance::OnParticleLoaded - {definition.AssetKey} is not a ParticleSystem");

        Apply();
        Play();
    }

    private void Apply()
    {
        foreach (var (system, ownOrder) in systems)
        {
            system.SceneObject.SetActive(Active);
            system.Loops = Looping;
            system.StartColor = Color ?? system.StartColor;
            system.SortingLayer = SortingLayer ?? system.SortingLayer;
            system.SortingOrder = ownOrder + SortingOrder;
        }

        if (Layer is { } layer)
            SceneObject.SetLayer(layer, includeChildren: true);
    }
}
