namespace Vell.Client;

/// <summary>The dialog that tells what went wrong and offers the ways on.</summary>
public sealed class ErrorBox
{
    /// <summary>Shown with the code <c>None</c>.</summary>
    public static string Title { get; set; } = "";
    public static string Message { get; set; } = "";

    /// <summary>The code that was shown last.</summary>
    public ErrorMessageCode? Code { get; private set; }

    public void Show(ErrorMessageCode code, bool reConnect = false, bool restart = false, bool quit = false, bool reLogin = false, bool tryAgain = false)
    {
        Code = code;
        if (!reLogin) Values.Scripts.Loader.Toggle(false);
    }
}
