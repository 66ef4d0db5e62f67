namespace Vyx2.Creations;

/// <summary>The reward for one place in a competition.</summary>
public interface ICompetitionReward
{
    int Place { get; }

    int Xp { get; }

    /// <summary>Amounts of money, under the keys "soft" and "hard".</summary>
    Dictionary<string, int>? Currency { get; }
}
