namespace Vell.Client;

/// <summary>The platform's way to rate the game. Each step answers whether it worked.</summary>
public interface IReviewService
{
    void Request(Action<bool> answer);

    void Launch(Action<bool> answer);
}
