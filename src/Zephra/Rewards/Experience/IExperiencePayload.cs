namespace Zephra.Rewards;

/// <summary>Marks the classes that can be the data of an <see cref="ExperienceEvent"/>.</summary>
public interface IExperiencePayload;
