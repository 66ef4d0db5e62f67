using System.Numerics;
using Vyx2.Rewards;

namespace Vyx2.Quests;

/// <summary>Shows fame, coins and diamonds flying to their counters.</summary>
public sealed class ShowResourceParticles : ActionUnit
{
    private readonly ValueInput<Vector3> start;
    private readonly ValueInput<int> fame;
    private readonly ValueInput<int> soft;
    private readonly ValueInput<int> hard;

    public ShowResourceParticles()
        : base("Enter", "Exit")
    {
        // The key is outdated: this port contains the position where the animation starts. Existing graphs still use the key.
        start = AddValueInput("QuestId", Vector3.Zero);
        fame = AddValueInput("Fame", 0);
        soft = AddValueInput("Soft", 0);
        hard = AddValueInput("Hard", 0);
    }

    protected override void Run() => SpecialEffectMovement.Instance.PlayAnimation(start.Value, fame.Value, soft.Value, hard.Value);
}
