/*
 * Running must stay first: a new handle's status is the zero value.
 */
namespace Vell.Stage;

public enum ContentStatus { Running, Succeeded, Failed }
