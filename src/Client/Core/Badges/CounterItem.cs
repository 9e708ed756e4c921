/*
 * Ties a count's text to a screen, with record equality over both.
 */
namespace Vell.Client;

public sealed record CounterItem(RichText Count, ClientActiveScreen Screen);
