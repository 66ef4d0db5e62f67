namespace Vyx2.Rooms;

/// <summary>Shows an advertisement only while every package on offer suits all genders. The game has no such offer.</summary>
public sealed class ShowIfBothGender : Component
{
    protected override void OnStarted() => SceneObject.SetActive(false);
}
