using Engine;
using Engine.Text;
using Engine.UI;
using Vyx2.Hud;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Waits until the button with that name or title has this number in its bubble; null stands for no bubble.</summary>
    public Player Counts(string button, string? count) => Finds(
        () => App.Scenes.FindAll<Button>()
            .Where(candidate => candidate.Name == button || candidate.SceneObject.GetAllInChildren<TextGraphic>().Exists(title => title.Text == button))
            .Select(candidate => candidate.GetInChildren<NotificationRenderer>()?.GetInChildren<TextGraphic>()?.Text)
            .FirstOrDefault(text => text is not null) == count,
        $"\"{button}\" counts {count ?? "nothing"}");
}
