namespace Zephra.Rewards;

/// <summary>Marks what an <see cref="ExperienceEvent"/> can carry.</summary>
public interface IExperiencePayload;
