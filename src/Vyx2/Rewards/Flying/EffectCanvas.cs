using System.Numerics;
using Engine.UI;
using Vyx2.Assets;

namespace Vyx2.Rewards;

/// <summary>The canvas on which rewards fly. It belongs to the top bar and is drawn above everything else.</summary>
internal sealed class EffectCanvas
{
    private const int SortingOrder = 500;

    /// <summary>The share of the burst's radius in which no object ends, since there stands the number that says what the player gets.</summary>
    private const float FreeMiddle = 0.7f;

    private readonly Random random = new();
    private readonly SpecialEffectConfig config;
    private readonly Transform root;

    public EffectCanvas(SpecialEffectConfig config, Transform topBar)
    {
        this.config = config;
        var canvas = new SceneObject("VisualEffectCanvas", topBar, rect: true) { Layer = LayerTable.UI }.AddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = "Most Top";
        canvas.SortingOrder = SortingOrder;
        canvas.TakesHits = false;
        root = canvas.Transform;
    }

    public bool Exists => root.IsAlive();

    /// <summary>
    /// Lets a reward fly as several objects. Does nothing while the bar is hidden, because the objects would wait and fly when it
    /// comes back.
    /// </summary>
    public void Launch(Vector3 start, long amount, int cap, SceneObject? template, Transform? counter, string sound)
    {
        if (amount <= 0 || template is null || !root.SceneObject.ActiveInHierarchy)
            return;

        SceneObject? flying = null;
        for (var left = RewardShares.Count(amount, cap, config.SplitCounters, random); left > 0; left--)
        {
            flying = template.Instantiate(root);
            flying.Transform.LocalPosition = root.WorldToLocalPoint(start) with { Z = 0f };
            flying.AddComponent<RewardFlight>().Begin(config.AnimationSequences, random.PointInRing(FreeMiddle) * config.StartRadius, counter, random.NextSingle());
        }

        // Only the last one, which lies above the others.
        flying?.Get<EffectObjectProperty>()?.ShowCount(amount);
        AudioMappingController.Instance.PlaySound(sound);
    }

    public void Clear()
    {
        foreach (var flying in Exists ? root.Children : [])
            flying.SceneObject.Destroy();
    }
}
