/*
 * Wraps a profile's experience data, which stays null until something assigns it.
 */
namespace Zephra.Session;

public sealed class ProfileExperienceData
{
    public ExperienceData? Experience { get; set; }
}
