namespace Vyx2.Creations;

/// <summary>What a place pays.</summary>
public interface ICompetitionReward
{
    int Place { get; }

    int Xp { get; }

    /// <summary>Amounts by "soft" and "hard".</summary>
    Dictionary<string, int>? Currency { get; }
}
