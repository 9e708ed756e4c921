namespace Vell.Client;

/// <summary>A translated text whose links open in the browser.</summary>
public sealed class OpenURLTMP : LocalizedText
{
    public OpenURLTMP()
    {
        UpdateOnTokenChange = true;
        LinkClicked += link => WebLinks.Open(link);
    }
}
