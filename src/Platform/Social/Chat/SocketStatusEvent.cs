/*
 * Tells three changes of a connection apart, a return as its own case.
 */
namespace KestromPlatform.Corvin.Database.DromelServer;

public enum SocketStatusEvent { Connected = 0, Disconnected = 1, Reconnected = 2 }
