using System.Numerics;
using Engine.Particles;
using Zephra.Assets;

namespace Vyx2.Creations;

/// <summary>Shows an effect in one of its strengths. They are the children of its template, ordered by the last characters of their names.</summary>
public sealed class EffectElement : UGCElement, IResettable
{
    /// <summary>Seconds by which an effect is simulated in advance, so that, for example, snow has already reached the ground.</summary>
    private const float SecondsAhead = 4f;

    private static readonly Vector3 Box = new(110f);

    private readonly ElementAsset<Template> template = new(ZephraFileExtensions.TEMPLATE);
    private SceneObject? instance;
    private List<SceneObject> intensityChildren = [];

    public EffectElementModel GetEffectElementModel() => (EffectElementModel)model!;

    public override async Task OnModelUpdated()
    {
        var effect = GetEffectElementModel();
        instance.OrNull()?.Destroy();
        intensityChildren = [];

        var loaded = await template.Load(effect.AssetKey) ?? throw new InvalidDataException($"There is no effect {effect.AssetKey}.");
        instance = loaded.Instantiate(Transform);
        intensityChildren = [.. instance.Transform.Children.Select(child => child.SceneObject).OrderBy(level => level.Name.LastOrDefault())];
        SetIntensity(effect.EffectIntensity);
    }

    public void SetIntensity(int intensity)
    {
        var level = GetEffectElementModel().EffectIntensity = Math.Max(0, Math.Min(intensity, intensityChildren.Count - 1));
        for (var i = 0; i < intensityChildren.Count; i++)
            intensityChildren[i].SetActive(i == level);
    }

    public void CycleEffectIntensity() => SetIntensity((GetEffectElementModel().EffectIntensity + 1) % Math.Max(1, intensityChildren.Count));

    /// <summary>Never makes the effect larger than it is: if each of its flakes covered the page, a frame would take seconds.</summary>
    public override void SetScale(Vector3 scale) => Transform.LocalScale = Vector3.Clamp(scale, -Vector3.One, Vector3.One);

    public void Reset()
    {
        foreach (var particles in this.GetAllInChildren<ParticleSystem>(includeInactive: true))
        {
            particles.Simulate(SecondsAhead, withChildren: false);
            particles.Play(withChildren: false);
        }
    }

    public override Bounds GetBounds() => new(Vector3.Zero, Box);

    public override Vector3 GetLocalCenter() => new(0f, 0f, -50f);

    public override Vector3 GetLocalSize() => Box;

    protected override void OnDestroyed() => template.Dispose();
}
