/*
 * Lets a caller fill, watch and close an opened comments popup.
 */
namespace Vyx2.Creations;

public interface ICommentScreen
{
    event Action CloseClicked;

    Task LoadComments(CancellationToken token);

    void Close();
}
