using System.Numerics;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Adds buttons with which a developer creates a test player.</summary>
public static class InstantUserCreationHelper
{
    /// <param name="gender">The gender of the avatar.</param>
    /// <param name="uiHolder">Hidden after the click, until the developer goes back or the creation fails.</param>
    /// <param name="button">The button that is copied.</param>
    /// <param name="offset">The position of the new button, relative to the copied one.</param>
    /// <param name="parent">The parent of the new button.</param>
    public static void GenerateTestUserButton(string gender, SceneObject uiHolder, Button button, Vector2 offset, Transform parent)
    {
        var clone = button.SceneObject.Instantiate(parent);
        clone.SetActive(true);
        ((RectTransform)clone.Transform).AnchoredPosition = button.RectTransform.AnchoredPosition + offset;
        clone.GetAllInChildren<TextGraphic>()[0].Text = $"Test {gender.ToLowerInvariant()}";
        clone.Get<Button>()!.Clicked.Add(() => OpenTestUserChoice(uiHolder, gender));
    }

    private static void OpenTestUserChoice(SceneObject uiHolder, string gender)
    {
        uiHolder.SetActive(false);
        GenericPopupBuilder.Create()
            .WithHeader("Test player")
            .WithBody($"Do you want a registered user or guest user? \n Your password: {DeveloperConfig.Instance.TestPassword}")
            .WithAcceptButton("Registered User", _ => GenerateUser(withRegistration: true))
            .WithDeclineButton("Guest User", _ => GenerateUser(withRegistration: false))
            .WithBackButton(_ => ShowHolder())
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
            .Detach("The choice of test players could not be opened");

        void ShowHolder() => uiHolder.OrNull()?.SetActive(true);

        void GenerateUser(bool withRegistration)
        {
            var creation = new TestUserCreation(gender, withRegistration);
            creation.CreationFailed += ShowHolder;
            creation.GenerateUser().Detach("The test player could not be made");
        }
    }
}
